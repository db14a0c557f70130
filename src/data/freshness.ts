import { isAxiosError } from 'axios';

import { ASKS_AGAIN, pauseAfterFailure } from '@/network';

const MINUTE = 60_000;

const hasHung = (error: Error) => isAxiosError(error) && error.code === 'ECONNABORTED';

/**
 * For lists and documents. A service that has let one wait isn't asked again at once: the page does without, and it's
 * asked for by itself later.
 */
export const LISTED = {
  ...ASKS_AGAIN,
  retry: (failures: number, error: Error) => failures < 3 && !hasHung(error),
};

/** For content that editors seldom change: asked for at once also without a known connection, then kept a while. */
export const SELDOM_CHANGED = { staleTime: 30 * MINUTE, networkMode: 'offlineFirst' } as const;

/**
 * For what many lookups lean on: it's asked for anew before it grows old, and after a failure, even a refusal. Whoever
 * keeps it so isn't drawn anew.
 */
export const KEPT_FRESH = {
  refetchInterval: (query: Parameters<typeof pauseAfterFailure>[0]) =>
    query.state.status === 'error' ? pauseAfterFailure(query) || MINUTE : SELDOM_CHANGED.staleTime,
  notifyOnChangeProps: [] as [],
};
