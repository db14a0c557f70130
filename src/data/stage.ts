import type { UseQueryResult } from '@tanstack/react-query';

/**
 * How far an answer is:
 * - "off": nobody has asked for it;
 * - "loading": it's on its way for the first time;
 * - "unreachable": there is nothing to show, since it failed or there's no connection; also while it's tried again;
 * - "there": also when newer data can't be had.
 */
export type Stage = 'off' | 'loading' | 'unreachable' | 'there';

type Query = Pick<UseQueryResult, 'data' | 'isSuccess' | 'isPlaceholderData' | 'isFetched' | 'isPaused' | 'isFetching'>;

/**
 * What screens go by. The library's own `isPending`, `isLoading` and `isError` start over at each further attempt after
 * a failure, and the page would flicker between a spinner and a notice.
 */
export function stageOf(query: Query, hasBeenTried = query.isFetched): Stage {
  // Read in this order, since a screen is drawn anew for whatever it has read.
  const isAnswer = !query.isPlaceholderData && (query.isSuccess || query.data !== undefined);
  if (isAnswer) return 'there';
  if (hasBeenTried || query.isPaused) return 'unreachable';
  return query.isFetching ? 'loading' : 'off';
}

/** The same for what fills a page: opened anew, it's loading once more, whatever came of an earlier visit. */
export const stageOfPage = (query: Query & Pick<UseQueryResult, 'isFetchedAfterMount'>) =>
  stageOf(query, query.isFetchedAfterMount);
