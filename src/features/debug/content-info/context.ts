/** What a card knows of how it came to the screen. All values are texts, as they come through the route. */
export interface ContentInfoContext {
  contentId?: string;
  contentType?: string;
  screenPathname?: string;
  personalised?: string;
  source?: string;
  recommendationId?: string;
  consentedToBloomreach?: string;
  showToAnonymousUsers?: string;
  feedName?: string;
  feedFilters?: string;
  placementType?: string;
  keywords?: string;
  count?: string;
  isBackfill?: string;
  flightId?: string;
  priorityId?: string;
  adId?: string;
}

/** A record with the request that gave it. */
export interface Sourced {
  data: unknown;
  source: string;
}

/** What a report says of the content that a member of staff looks at. */
export type DiagnosticsData = { context: object; placement?: { data?: object } } & Partial<
  Record<'benefit' | 'partner' | 'placementContent' | 'post', Sourced>
>;
