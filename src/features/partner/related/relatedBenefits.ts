import { type FeedItem, type ItemState, useGetEnrichedFeed } from '@/data';

/** Benefits of other partners: where the same offer holds, and what resembles this partner. */
export type RelatedFeed = 'also-available-at' | 'similar-brands';

interface Partner {
  partnerId: string;
}

type Presence = Partner & { enabled: boolean };

/** Keeps the place of an item that is still loading. */
const LOADING_ITEM: FeedItem = {};

const request = (feedName: RelatedFeed, { partnerId }: Partner) => ({
  feedName,
  feedParams: { pageSize: 10, filters: partnerId },
  placeholderData: LOADING_ITEM,
});

// An item that can't be had leaves no empty card behind.
const toItems = (states: ItemState<FeedItem | null>[]) => states.flatMap(({ data }) => data ?? []);
const isAny = (states: ItemState<FeedItem | null>[]) => toItems(states).length > 0;

interface AvailableAtResults {
  /** Shown large. */
  promo: FeedItem | undefined;
  carousel: FeedItem[];
}

/** The first one is shown large, unless there are just two. */
function toAvailableAt(states: ItemState<FeedItem | null>[]): AvailableAtResults {
  const items = toItems(states);
  const [promo, ...carousel] = items;
  return items.length === 2 ? { promo: undefined, carousel: items } : { promo, carousel };
}

export const useGetAvailableAt = (partner: Partner) =>
  useGetEnrichedFeed({ ...request('also-available-at', partner), combine: toAvailableAt })[0].results;

export const useGetSimilarBrands = (partner: Partner) =>
  useGetEnrichedFeed({ ...request('similar-brands', partner), combine: toItems })[0].results;

/** True also while the feed is loading. Costs no further request where the feed is shown. */
const useHasRelated = (feedName: RelatedFeed, { enabled, ...partner }: Presence) =>
  useGetEnrichedFeed({ ...request(feedName, partner), enabled, combine: isAny })[0].results;

export const useHasAvailableAt = (presence: Presence) => useHasRelated('also-available-at', presence);
export const useHasSimilarBrands = (presence: Presence) => useHasRelated('similar-brands', presence);
