import type { FeedItem, ItemState } from '@/data';

/** Stands for a giveaway that is still loading. Always the same, so that a list of such items stays the same too. */
export const placeholderData: FeedItem = {};

type Lookups = ItemState<FeedItem | null>[];

/** Giveaways to enter, then those that the member has entered: they stay when the feed no longer holds them. */
export function listGiveaways(feed: Lookups, entered: Lookups, entries: string[]): FeedItem[] {
  const toEnter = feed.flatMap(({ data }) => {
    const isToEnter = data === placeholderData || (data?.benefit && !entries.includes(data.benefit.id));
    return isToEnter ? [data] : [];
  });
  const own = entered.flatMap(({ data, stage }) => data ?? (stage === 'loading' ? [placeholderData] : []));
  return [...toEnter, ...own];
}
