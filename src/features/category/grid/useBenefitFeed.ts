import { type FeedItem, type ItemState, useGetEnrichedFeed } from '@/data';
import { type BenefitItem, LOADING_ITEM, feedItems } from '@/sections';

const combine = (states: ItemState<FeedItem | null>[]) => ({
  items: feedItems(states),
  hasFailures: states.some(({ stage }) => stage === 'unreachable'),
});

/** Benefits as a screen shows them, while they load and when they can't be had. */
export interface BenefitPages {
  items: BenefitItem[];
  isLoading: boolean;
  /** There may be more than these, but not now. */
  isUnreachable: boolean;
  loadMore?: () => Promise<unknown>;
  hasMore?: boolean;
}

type Request = Omit<Parameters<typeof useGetEnrichedFeed>[0], 'placeholderData' | 'combine'>;

/** The feed’s benefits. Places that wait for one are kept only while it can come. */
export function useBenefitFeed(request: Request): BenefitPages {
  const [{ results, isUnreachable, isLoading }, loadMore, hasMore] = useGetEnrichedFeed({
    ...request,
    placeholderData: LOADING_ITEM,
    combine,
  });
  const isAnyThere = results.items.some(({ data }) => data.benefit);
  return {
    items: isAnyThere || !isUnreachable ? results.items : [],
    isLoading,
    isUnreachable: isUnreachable || (results.hasFailures && !isAnyThere),
    loadMore,
    hasMore,
  };
}
