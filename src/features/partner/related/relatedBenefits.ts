import { type FeedItem, type ItemState, useGetEnrichedFeed } from '@/data';

/** Benefits of other partners: where the same offer holds, and what resembles this partner. */
export type RelatedFeed = 'also-available-at' | 'similar-brands';

interface Request {
  feedName: RelatedFeed;
  partnerId: string;
}

const request = ({ feedName, partnerId }: Request) => ({ feedName, feedParams: { pageSize: 10, filters: partnerId } });

type States = ItemState<FeedItem | null>[];

/** Stands for what is loading or can't be had. */
const NOTHING: FeedItem = {};

const toItems = (states: States): FeedItem[] => states.map(({ data }) => data ?? NOTHING);
const isAny = (states: States) => states.length > 0;

export const useGetRelatedBenefits = (feed: Request) => useGetEnrichedFeed({ ...request(feed), combine: toItems })[0].results;

/** True also while the feed is loading. Costs no further request where the feed is shown. */
export const useHasRelatedBenefits = ({ enabled, ...feed }: Request & { enabled: boolean }) =>
  useGetEnrichedFeed({ ...request(feed), enabled, combine: isAny })[0].results;
