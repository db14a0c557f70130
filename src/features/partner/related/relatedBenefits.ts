import { type FeedItem, type ItemState, useGetEnrichedFeed } from '@/data';

/** Benefits of other partners: where the same offer holds, and what resembles this partner. */
export type RelatedFeed = 'also-available-at' | 'similar-brands';

interface Request {
  feedName: RelatedFeed;
  partnerId: string;
}

/** Keeps the place of an item that is still loading. */
const LOADING_ITEM: FeedItem = {};

const request = ({ feedName, partnerId }: Request) => ({
  feedName,
  feedParams: { pageSize: 10, filters: partnerId },
  placeholderData: LOADING_ITEM,
});

// An item that can't be had leaves no empty card behind.
const toItems = (states: ItemState<FeedItem | null>[]) => states.flatMap(({ data }) => data ?? []);
const isAny = (states: ItemState<FeedItem | null>[]) => toItems(states).length > 0;

export const useGetRelatedBenefits = (feed: Request) =>
  useGetEnrichedFeed({ ...request(feed), combine: toItems })[0].results;

/** True also while the feed is loading. Costs no further request where the feed is shown. */
export const useHasRelatedBenefits = ({ enabled, ...feed }: Request & { enabled: boolean }) =>
  useGetEnrichedFeed({ ...request(feed), enabled, combine: isAny })[0].results;
