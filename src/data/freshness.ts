const MINUTE = 60_000;

/** For content that editors seldom change: asked for at once also without a known connection, then kept a while. */
export const SELDOM_CHANGED = { staleTime: 30 * MINUTE, networkMode: 'offlineFirst' } as const;

/**
 * For what many lookups lean on: it's asked for anew before it grows old, and soon after a failure. Whoever keeps it
 * so isn't drawn anew.
 */
export const KEPT_FRESH = {
  refetchInterval: ({ state }: { state: { status: string } }) =>
    state.status === 'error' ? MINUTE : SELDOM_CHANGED.staleTime,
  notifyOnChangeProps: [] as [],
};
