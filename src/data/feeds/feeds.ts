import { type InfiniteData, infiniteQueryOptions, useInfiniteQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { FEEDS_API_BASE_URL, WEB_BASE_URL } from '@/config';
import { apiClient, pathSegment, queryClient } from '@/network';

import { type Fields, foundOrNot, listOfGood, readFound } from '../answers';
import { LISTED } from '../freshness';
import { regionNow, useRegion } from '../region';

const FeedPageSchema = z
  .looseObject({
    /** What the addresses of the items lead to: "BENEFIT" or "LIST_ITEM". */
    entityType: z.string(),
    /** Whole addresses, one for each item. */
    items: listOfGood(z.string()),
    pagination: z.looseObject({
      next: z.unknown().optional(),
      pageNumber: z.number(),
      totalPages: z.number(),
      totalRecords: z.number(),
    }),
  })
  .describe('feed page');

export type FeedPage = Fields<typeof FeedPageSchema>;

export interface FeedParams {
  /** The first page to ask for; 1 unless given. */
  pageNumber?: number;
  pageSize?: number;
  /** A category ("cat-" and its name), a brand's identifier, or a kind such as "giveaway". */
  filters?: string;
  /** Whom the feed is made for. */
  memberTargets?: string;
}

/** Family name of feed pages. */
const getFeedKey = 'get-feed';

const FRESH_MS = 15 * 60_000;

/** Feeds of the web site, which refuses what it can't filter by. */
const WEB_FEEDS = ['also-available-at', 'similar-brands'];

const foundRefusedOrNot = {
  ...foundOrNot,
  validateStatus: (status: number) => status === 400 || foundOrNot.validateStatus(status),
};

async function fetchPage(regionCode: string, feedName: string, params: FeedParams): Promise<FeedPage | null> {
  const [region, feed] = [pathSegment(regionCode), pathSegment(feedName)];
  const isWebFeed = WEB_FEEDS.includes(feedName);
  const address = isWebFeed
    ? `${WEB_BASE_URL}/resources/api/${region}/feed/${feed}`
    : `${FEEDS_API_BASE_URL}/${region}/feeds/${feed}`;
  return readFound(
    await apiClient.get(address, { params, ...(isWebFeed ? foundRefusedOrNot : foundOrNot) }),
    FeedPageSchema,
  );
}

/** Number of the page after this one, when there is one. */
export function nextPageNumber(page: FeedPage | null) {
  if (!page?.pagination.next) return undefined;
  const next = page.pagination.pageNumber + 1;
  return next <= page.pagination.totalPages ? next : undefined;
}

export interface FeedRequest {
  feedName: string;
  feedParams: FeedParams;
  regionCode?: string;
  /** Holds one page at a time, the last one asked for. Screens that list pages below each other turn it off. */
  limitNumberOfStoredPages?: boolean;
}

const feedOptions = ({ feedName, feedParams, regionCode = '', limitNumberOfStoredPages = true }: FeedRequest) =>
  infiniteQueryOptions({
    queryKey: [getFeedKey, regionCode, feedName, feedParams, { limitNumberOfStoredPages }],
    queryFn: ({ pageParam }) => fetchPage(regionCode, feedName, { ...feedParams, pageNumber: pageParam }),
    initialPageParam: feedParams.pageNumber ?? 1,
    getNextPageParam: nextPageNumber,
    maxPages: limitNumberOfStoredPages ? 1 : undefined,
    staleTime: FRESH_MS,
    ...LISTED,
  });

export const getFeed = (request: FeedRequest): Promise<InfiniteData<FeedPage | null, number>> =>
  queryClient.fetchInfiniteQuery(feedOptions({ ...request, regionCode: regionNow(request.regionCode) }));

export function useGetFeed({ enabled = true, ...request }: FeedRequest & { enabled?: boolean }) {
  const regionCode = useRegion(request.regionCode);
  return useInfiniteQuery({ ...feedOptions({ ...request, regionCode }), enabled });
}

/** The filter for a category, with or without its prefix. */
export const prependFeedFilters = (filter: string) => (filter.startsWith('cat-') ? filter : `cat-${filter}`);
