import { queryOptions, useQueries } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { z } from 'zod';

import { useAuthStore } from '@/member';

import { readRecord } from '../answers';
import { BenefitSchema, requestBenefit } from '../benefits/benefits';
import { type EnrichedBenefit, fromEnriched, withPartner } from '../benefits/enrichedBenefits';
import { BENEFIT_LISTS } from '../benefits/listedBenefits';
import { type Combine, type ItemState, combineList, isGivenUp, isPlaceholderId, placeholderIds } from '../itemStates';
import { useRegion } from '../region';
import { stageOf, stageOfPage } from '../stage';
import { type FeedPage, type FeedRequest, useGetFeed } from './feeds';

/** Without benefit and brand while the item is loading and its place is kept by the caller's placeholder. */
export type FeedItem = Partial<EnrichedBenefit>;

const FeedListItemSchema = z.looseObject({ type: z.string(), data: z.unknown() }).describe('list item');

/** Null for an item that isn't shown. */
async function fetchItem(address: string, regionCode: string, entityType: string): Promise<FeedItem | null> {
  if (entityType !== 'BENEFIT' && entityType !== 'LIST_ITEM') throw new Error('Unsupported entity type');
  const { status, data } = await requestBenefit(address);
  if (status === 404) return null;
  if (entityType === 'BENEFIT') return data ? withPartner(readRecord(data, BenefitSchema), regionCode) : null;
  const item = readRecord(data, FeedListItemSchema);
  return item.type === 'perk' ? withPartner(readRecord(item.data, BenefitSchema), regionCode) : null;
}

const itemOptions = (address: string, regionCode: string, entityType = 'placeholder') =>
  queryOptions({
    queryKey: [BENEFIT_LISTS.ofFeed, address, regionCode],
    queryFn: () => fetchItem(address, regionCode, entityType),
    staleTime: 30 * 60_000,
    ...fromEnriched(regionCode, address),
  });

const itemAddresses = (pages: (FeedPage | null)[]) => [...new Set(pages.flatMap((page) => page?.items ?? []))];

interface EnrichedFeedOptions<Combined> extends FeedRequest {
  enabled?: boolean;
  /** What an item holds until it has loaded. */
  placeholderData?: FeedItem;
  combine?: Combine<FeedItem | null, Combined>;
}

export type EnrichedFeedResult<Combined> = [
  feed: {
    results: Combined;
    /** No list is to be had now, or no more of it. */
    isUnreachable: boolean;
    /** A page that has been opened waits for the list. */
    isLoading: boolean;
  },
  /** Asks for the next page, when there is one. */
  loadMore: () => Promise<void>,
  hasNextPage: boolean,
];

/** Asks for the next page, when there is one. */
function useLoadMore(feed: ReturnType<typeof useGetFeed>) {
  const lastPage = feed.data?.pageParams.at(-1);
  const [reachedPage, setReachedPage] = useState<number>();
  const askForMore = () => feed.fetchNextPage({ cancelRefetch: false });

  // What ran already, or came by itself after a failure, has brought only the pages that were there.
  const isOwed = feed.hasNextPage && reachedPage === lastPage && !feed.isFetching && !feed.isError;
  const goOn = useEffectEvent(() => void askForMore());
  useEffect(() => {
    if (isOwed) goOn();
  }, [isOwed]);

  return async () => {
    if (!feed.hasNextPage) return;
    setReachedPage(lastPage);
    await askForMore();
  };
}

/** The benefits of a feed with their brands. */
export function useGetEnrichedFeed<Combined = ItemState<FeedItem | null>[]>({
  enabled = true,
  placeholderData,
  combine,
  feedParams,
  ...request
}: EnrichedFeedOptions<Combined>): EnrichedFeedResult<Combined> {
  const regionCode = useRegion(request.regionCode);
  const userMemberTargets = useAuthStore((state) => state.userMemberTargets);
  const memberTargets = feedParams.memberTargets ?? userMemberTargets;
  const feed = useGetFeed({ ...request, regionCode, enabled, feedParams: { ...feedParams, memberTargets } });

  const pages = isGivenUp(feed) ? [] : feed.data?.pages;
  const addresses = pages ? itemAddresses(pages) : placeholderIds(feedParams.pageSize);
  const { results, stage } = useQueries({
    queries: (enabled ? addresses : []).map((address) => ({
      ...itemOptions(address, regionCode, pages?.[0]?.entityType),
      placeholderData,
      enabled: !isPlaceholderId(address),
    })),
    combine: combineList(combine),
  });

  const loadMore = useLoadMore(feed);
  const isUnreachable = feed.isError || feed.isPaused || [stageOf(feed), stage].includes('unreachable');
  return [{ results, isUnreachable, isLoading: stageOfPage(feed) === 'loading' }, loadMore, feed.hasNextPage];
}
