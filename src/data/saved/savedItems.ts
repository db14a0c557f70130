import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { MEMBER_SAVED_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { apiClient, memberHeader, ofMember } from '@/network';

import { type Fields, listOfGood, maybe, readRecord } from '../answers';
import { LISTED } from '../freshness';

const SavedItemSchema = z
  .looseObject({
    /** Of the offer, the perk or the brand. */
    id: z.string(),
    /** "OFFER", "PERK", "BRAND" or "USER". */
    type: z.string(),
    createdAt: z.string(),
    channel: maybe(z.string()),
    subdomain: maybe(z.string()),
    region: maybe(z.string()),
    isBoosted: maybe(z.boolean()),
    partnerId: maybe(z.string()),
    /** A brand saved because one of its benefits was. */
    isAutoSaved: maybe(z.boolean()),
  })
  .describe('saved item');

export type SavedItem = Fields<typeof SavedItemSchema>;

export const newestFirst = (items: SavedItem[]) =>
  [...items].sort((one, other) => (one.createdAt < other.createdAt ? 1 : one.createdAt > other.createdAt ? -1 : 0));

async function fetchSavedItems(subject: string | null) {
  const { data } = await apiClient.get<unknown>(`${MEMBER_SAVED_API_BASE_URL}/saved-items`, {
    headers: memberHeader(subject),
  });
  return newestFirst(readRecord(data, listOfGood(SavedItemSchema)));
}

export const savedItemsOptions = (subject: string | null) =>
  queryOptions({
    queryKey: ['member-saved', ofMember(subject)],
    queryFn: (): Promise<SavedItem[]> => fetchSavedItems(subject),
    staleTime: 30 * 60_000,
    gcTime: Infinity,
    ...(subject && LISTED),
  });

export function toSavedIds(data: SavedItem[]) {
  const idsOf = (...types: string[]) => data.filter(({ type }) => types.includes(type)).map(({ id }) => id);
  return { userIds: idsOf('USER'), brandIds: idsOf('BRAND'), benefitIds: idsOf('OFFER', 'PERK'), data };
}

export type SavedIds = ReturnType<typeof toSavedIds>;

interface SavedOptions<Selected> {
  select?: (items: SavedItem[]) => Selected;
  withPrefetching?: boolean;
}

/** What the member has saved, newest first; as `SavedIds` unless the caller selects something else. */
export function useGetSaved<Selected = SavedIds>({
  select = toSavedIds as (items: SavedItem[]) => Selected,
  withPrefetching = true,
}: SavedOptions<Selected> = {}) {
  const subject = useAuth0Store((state) => state.sub);
  return useQuery({ ...savedItemsOptions(subject), select, enabled: withPrefetching });
}
