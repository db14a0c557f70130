import { queryOptions, useQueries, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { apiClient, queryClient } from '@/network';

import { type Fields, foundOrNot, listOfGood, listOfTexts, maybe, readFound, readRecord } from '../answers';
import { KEPT_FRESH, LISTED, SELDOM_CHANGED } from '../freshness';
import { type ItemState, combineStates } from '../itemStates';
import { regionNow, useRegion } from '../region';
import { type RecordMap, mapOnItsWay, toId, toRecordMap } from './recordMap';

export enum PartnerRank {
  ONE = 1,
  TWO,
  THREE,
  FOUR,
  FIVE,
}

const PartnerSchema = z
  .looseObject({
    id: z.string(),
    isEnabled: maybe(z.boolean()),
    displayName: z.string(),
    description: maybe(z.string()),
    logo: maybe(z.string()),
    /** Cover of the brand's page. */
    header: maybe(z.string()),
    /** The brand's name in links. */
    defaultPerkSubdomain: maybe(z.string()),
    categoryIds: maybe(listOfTexts),
    /** A `PartnerRank`. */
    customerLevel: maybe(z.number()),
    partnerRelations: maybe(
      z.looseObject({ displayAvailableAt: maybe(z.boolean()), displaySimilarTo: maybe(z.boolean()) }),
    ),
  })
  .describe('brand');

export type PartnerRecord = Fields<typeof PartnerSchema>;
export type PartnerMap = RecordMap<'_slugMap', PartnerRecord>;

const getPartnersQueryKey = 'get-partners';
const getPartnerQueryKey = 'get-partner';

async function fetchPartners(regionCode: string): Promise<PartnerMap> {
  const { data } = await apiClient.marketplaceApi.get('/{regionCode}/partners', { params: { path: { regionCode } } });
  const partners: PartnerRecord[] = readRecord(data, listOfGood(PartnerSchema));
  return toRecordMap(partners, '_slugMap', ({ defaultPerkSubdomain }) => defaultPerkSubdomain);
}

const partnersOptions = (regionCode: string) =>
  queryOptions({
    queryKey: [getPartnersQueryKey, regionCode],
    queryFn: () => fetchPartners(regionCode),
    ...LISTED,
    ...SELDOM_CHANGED,
  });

const findPartner = (partners: PartnerMap | undefined, identifier: string) =>
  partners?.[toId(partners._slugMap, identifier) ?? ''];

async function fetchPartner(regionCode: string, partnerId: string): Promise<PartnerRecord | null> {
  const known = findPartner(await mapOnItsWay(partnersOptions(regionCode)), partnerId);
  if (known) return known;
  const answer = await apiClient.marketplaceApi.get('/{regionCode}/partners/{partnerId}', {
    params: { path: { regionCode, partnerId } },
    ...foundOrNot,
  });
  return readFound(answer, PartnerSchema);
}

/** Starts from the region's map, and is as old as that. */
const partnerOptions = (regionCode: string, partnerId: string) => {
  const { queryKey: mapKey } = partnersOptions(regionCode);
  return queryOptions({
    queryKey: [getPartnerQueryKey, { regionCode, partnerId }],
    queryFn: () => fetchPartner(regionCode, partnerId),
    initialData: () => findPartner(queryClient.getQueryData(mapKey), partnerId),
    initialDataUpdatedAt: () => queryClient.getQueryState(mapKey)?.dataUpdatedAt,
    ...SELDOM_CHANGED,
  });
};

interface Region {
  regionCode?: string;
}

export const prefetchPartners = ({ regionCode }: Region = {}) =>
  queryClient.prefetchQuery(partnersOptions(regionNow(regionCode)));

/** Keeps the region's map fresh while the caller is mounted. */
export function usePrefetchPartners({
  regionCode,
  withPrefetching = true,
}: Region & { withPrefetching?: boolean } = {}) {
  useQuery({ ...partnersOptions(useRegion(regionCode)), ...KEPT_FRESH, enabled: withPrefetching });
}

export function useGetAllPartners<Selected = PartnerMap>({
  regionCode,
  select,
}: Region & { select?: (partners: PartnerMap) => Selected } = {}) {
  return useQuery({ ...partnersOptions(useRegion(regionCode)), select });
}

/** By identifier or by the brand's name in links. */
export function useGetPartner({ regionCode, partnerId }: Region & { partnerId: string | null | undefined }) {
  return useQuery({ ...partnerOptions(useRegion(regionCode), partnerId ?? ''), enabled: Boolean(partnerId) });
}

const combinePartners = combineStates((results: ItemState<PartnerRecord | null>[]) => ({
  data: results.map(({ data }) => data),
  /** Of each, in the same order. */
  stages: results.map(({ stage }) => stage),
  isLoading: results.some(({ isLoading }) => isLoading),
  isError: results.some(({ isError }) => isError),
  isRefetching: results.some(({ isRefetching }) => isRefetching),
}));

export function useGetPartners({ regionCode, partnerIds }: Region & { partnerIds: string[] }) {
  const region = useRegion(regionCode);
  return useQueries({
    queries: [...new Set(partnerIds)].map((partnerId) => partnerOptions(region, partnerId)),
    combine: combinePartners,
  });
}

/** Tries once: a benefit that needs its brand tries again as a whole, and a service that is down has enough to do. */
export const getPartner = ({ regionCode, partnerId }: Region & { partnerId: string }) =>
  queryClient.fetchQuery({ ...partnerOptions(regionNow(regionCode), partnerId), retry: false });
