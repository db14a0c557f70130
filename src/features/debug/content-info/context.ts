/** A record with the request that gave it. */
export interface Sourced {
  data: unknown;
  source: string;
}

/** What a report says of the content that a member of staff looks at. */
export type DiagnosticsData = { context: object; placement?: { data?: object } } & Partial<
  Record<'benefit' | 'partner' | 'placementContent' | 'post', Sourced>
>;
