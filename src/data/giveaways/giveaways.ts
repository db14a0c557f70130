import { queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { CONTENT_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { apiClient, memberHeader, ofMember, pathSegment } from '@/network';

import { type Fields, foundOrNot, maybe, readFound, readRecord } from '../answers';
import { type PartnerRecord, getPartner } from '../brands/partners';
import { useRegion } from '../region';

const text = maybe(z.string());
const figure = maybe(z.union([z.number(), z.string()]));

const GiveawaySchema = z
  .looseObject({
    id: z.string(),
    partnerId: z.string(),
    /** Title and text before entering. */
    headline: text,
    content: text,
    /** After entering, until the result. */
    checkBackHeader: text,
    checkBackContent: text,
    successfulHeader: text,
    successfulContent: text,
    unsuccessfulHeader: text,
    unsuccessfulContent: text,
    termsAndConditions: text,
    prizeDescription: text,
    numberOfWinners: figure,
    numberOfEntries: figure,
    startDate: text,
    endDate: text,
    /** "benefits" asks for the brand's other benefits. */
    additionalContentType: text,
  })
  .describe('giveaway');

export type GiveawayDetails = Fields<typeof GiveawaySchema>;

export interface EnrichedGiveaway {
  giveaway: GiveawayDetails;
  partner: PartnerRecord | null;
}

async function fetchGiveaway(giveawayId: string): Promise<GiveawayDetails | null> {
  const address = `${CONTENT_API_BASE_URL}/giveaways/${pathSegment(giveawayId)}`;
  return readFound(await apiClient.get(address, foundOrNot), GiveawaySchema);
}

async function fetchEnrichedGiveaway(regionCode: string, giveawayId: string): Promise<EnrichedGiveaway | null> {
  const giveaway = await fetchGiveaway(giveawayId);
  return giveaway && { giveaway, partner: await getPartner({ regionCode, partnerId: giveaway.partnerId }) };
}

const giveawayOptions = (regionCode: string, giveawayId: string) =>
  queryOptions({
    queryKey: ['get-giveaway', regionCode, giveawayId],
    queryFn: () => fetchEnrichedGiveaway(regionCode, giveawayId),
    networkMode: 'offlineFirst',
  });

export function useGetGiveaway({ giveawayId, regionCode }: { giveawayId: string; regionCode?: string }) {
  return useQuery(giveawayOptions(useRegion(regionCode), giveawayId));
}

const entriesAddress = (giveawayId: string) =>
  `${CONTENT_API_BASE_URL}/competitions/${pathSegment(giveawayId)}/entries`;

/** "Successful", "Unsuccessful", or any other text while the draw is undecided. */
const GiveawayEntryStatusSchema = z.looseObject({ status: text }).describe('entry status');

async function fetchGiveawayStatus(giveawayId: string, userId: string | null, subject: string | null) {
  const address = `${entriesAddress(giveawayId)}/${pathSegment(userId)}`;
  const { data } = await apiClient.get<unknown>(address, { headers: memberHeader(subject) });
  return readRecord(data, GiveawayEntryStatusSchema);
}

/** No timer waits longer. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

interface StatusRequest {
  giveawayId: string;
  userId: string | null;
  /** Then it's asked for once more, as the time that the giveaway ends. */
  endsAt?: number;
}

export function useGetGiveawayStatus({ giveawayId, userId, endsAt = NaN }: StatusRequest) {
  const subject = useAuth0Store((state) => state.sub);
  return useQuery({
    queryKey: ['get-giveaway-status', giveawayId, userId, ofMember(subject)],
    queryFn: () => fetchGiveawayStatus(giveawayId, userId, subject),
    staleTime: 0,
    enabled: Boolean(subject && userId),
    refetchInterval: () => endsAt > Date.now() && Math.min(endsAt - Date.now(), LONGEST_WAIT_MS),
    refetchIntervalInBackground: true,
  });
}

async function postGiveawayEntry(giveawayId: string, subject: string | null) {
  const { status } = await apiClient.post(entriesAddress(giveawayId), undefined, { headers: memberHeader(subject) });
  return status === 200;
}

/** Enters the member. Whoever calls it notes the entry: the service doesn't tell later who has entered. */
export function usePostGiveawayEntry() {
  const subject = useAuth0Store((state) => state.sub);
  return useMutation({
    mutationKey: ['post-giveaway-entry', ofMember(subject)],
    mutationFn: ({ giveawayId }: { giveawayId: string }) => postGiveawayEntry(giveawayId, subject),
    // An entry that waits for the network would be lost when the app closes, without a word.
    networkMode: 'offlineFirst',
  });
}
