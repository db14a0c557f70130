import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { apiClient, queryClient } from '@/network';

import { type Fields, foundOrNot, maybe, readFound } from '../answers';
import { SELDOM_CHANGED } from '../freshness';
import { regionNow, useRegion } from '../region';

const ListSchema = z.looseObject({ id: z.string(), title: z.string(), path: maybe(z.string()) }).describe('list');

/** A curated selection of benefits; they are the feed "list-" and its identifier. */
export type MarketplaceList = Fields<typeof ListSchema>;

async function fetchList(regionCode: string, listId: string): Promise<MarketplaceList | null> {
  const answer = await apiClient.marketplaceApi.get('/{regionCode}/lists/{listId}', {
    params: { path: { regionCode, listId } },
    ...foundOrNot,
  });
  return readFound(answer, ListSchema);
}

const listOptions = (regionCode: string, listId: string) =>
  queryOptions({
    queryKey: ['get-list', regionCode, listId],
    queryFn: () => fetchList(regionCode, listId),
    ...SELDOM_CHANGED,
  });

interface ListRequest {
  listId: string;
  regionCode?: string;
}

export function useGetList({ listId, regionCode }: ListRequest) {
  return useQuery(listOptions(useRegion(regionCode), listId));
}

/** Null also when the list can't be had. */
export const getList = ({ listId, regionCode }: ListRequest) =>
  queryClient.fetchQuery(listOptions(regionNow(regionCode), listId)).catch(() => null);
