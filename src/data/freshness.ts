const MINUTE = 60_000;

/** For content that editors seldom change: asked for at once also without a known connection, then kept a while. */
export const SELDOM_CHANGED = { staleTime: 30 * MINUTE, networkMode: 'offlineFirst' } as const;

/** For what many lookups lean on while the app runs, without drawing anew whoever keeps it so. */
export const KEPT_FRESH: { refetchInterval: number; notifyOnChangeProps: [] } = {
  refetchInterval: SELDOM_CHANGED.staleTime,
  notifyOnChangeProps: [],
};
