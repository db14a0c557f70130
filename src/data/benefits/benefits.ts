import { queryOptions, useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import { z } from 'zod';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { apiClient, pathSegment, queryClient } from '@/network';

import { type Fields, foundOrNot, listOfTexts, maybe, readFound } from '../answers';
import { regionNow, useRegion } from '../region';
import { fromLists } from './listedBenefits';

const text = maybe(z.string());
const flag = maybe(z.boolean());

/** What a benefit holds beside the fields that all have. */
const PerkBenefit = {
  isBoosted: flag,
  isLimitedTimeOnly: flag,
  isExclusive: flag,
  slug: text,
  /** Name by which a perk is opened, revealed and saved. */
  subdomain: text,
  perkExclusivityType: text,
};
const OfferBenefit = { description: text, slug: text };
const CompetitionBenefit = { description: text, prizeDescription: text };

/** Everything that the service sends is kept; named is what the app reads. */
export const BenefitSchema = z
  .looseObject({
    id: z.string(),
    /** "perk", "offer" or "competition". */
    type: z.string(),
    partnerId: z.string(),
    displayName: z.string(),
    defaultImageUrl: maybe(z.string()),
    /** Its page on the web site. */
    url: text,
    /** "online" or "instore". */
    channel: z
      .string()
      .nullish()
      .transform((channel) => channel ?? 'online'),
    startDate: maybe(z.string()),
    endDate: maybe(z.string()),
    content: z.looseObject({ ...PerkBenefit, ...OfferBenefit, ...CompetitionBenefit }),
  })
  .describe('benefit');

export type Benefit = Fields<typeof BenefitSchema>;

const BenefitAccessDetailsSchema = z
  .looseObject({
    instructions: maybe(z.string()),
    additionalInfo: maybe(z.string()),
    codeType: maybe(z.string()),
    positiveKeyTerms: maybe(listOfTexts),
    negativeKeyTerms: maybe(listOfTexts),
    termsAndConditions: maybe(z.string()),
    /** "linked" when the terms are a web page. */
    termsMode: maybe(z.string()),
    termsUrl: maybe(z.string()),
  })
  .describe('benefit’s access details');

/** How a benefit is used. */
export type BenefitAccessDetails = Fields<typeof BenefitAccessDetailsSchema>;

async function fetchFromMarket<Data>(template: string, path: Record<string, string>, schema: z.ZodType<Data>) {
  const address = `/{regionCode}/benefits/${template}`;
  return readFound(await apiClient.marketplaceApi.get(address, { params: { path }, ...foundOrNot }), schema);
}

const onTheirWay = new Map<string, Promise<AxiosResponse<unknown>>>();
/** Whoever tries again later doesn't wait for a request that hangs. */
const SAME_MOMENT_MS = 1000;

/** Sections that keep the answer in different shapes often ask for the same benefit at the same moment: once is enough. */
export function requestBenefit(address: string) {
  const known = onTheirWay.get(address);
  if (known) return known;
  const forget = () => void onTheirWay.delete(address);
  const request = apiClient.get<unknown>(address, foundOrNot).finally(forget);
  onTheirWay.set(address, request);
  setTimeout(forget, SAME_MOMENT_MS);
  return request;
}

export async function fetchBenefit(regionCode: string, benefitId: string): Promise<Benefit | null> {
  const path = `${pathSegment(regionCode)}/benefits/${pathSegment(benefitId)}`;
  return readFound(await requestBenefit(`${MARKETPLACE_CONTENT_API_BASE_URL}/${path}`), BenefitSchema);
}

export const benefitOptions = (regionCode: string, benefitId: string) =>
  queryOptions({
    queryKey: ['benefit', { regionCode, benefitId }],
    queryFn: () => fetchBenefit(regionCode, benefitId),
    ...fromLists(regionCode, benefitId),
  });

/** By a perk's `subdomain`. */
export const benefitForChannelOptions = (regionCode: string, benefitName: string, benefitChannel: string) =>
  queryOptions({
    queryKey: ['benefitForChannel', { regionCode, benefitName, benefitChannel }],
    queryFn: (): Promise<Benefit | null> =>
      fetchFromMarket('{benefitName}/{benefitChannel}', { regionCode, benefitName, benefitChannel }, BenefitSchema),
  });

const accessDetailsOptions = (regionCode: string, benefitId: string) =>
  queryOptions({
    queryKey: ['benefitAccessDetails', { regionCode, benefitId }],
    queryFn: (): Promise<BenefitAccessDetails | null> =>
      fetchFromMarket('{benefitId}/access-details', { regionCode, benefitId }, BenefitAccessDetailsSchema),
  });

interface BenefitRequest {
  benefitId: string | null | undefined;
  regionCode?: string;
}

export function useGetBenefit<Selected = Benefit | null>({
  benefitId,
  regionCode,
  select,
}: BenefitRequest & { select?: (benefit: Benefit | null) => Selected }) {
  const region = useRegion(regionCode);
  return useQuery({ ...benefitOptions(region, benefitId ?? ''), enabled: Boolean(benefitId), select });
}

export function useGetBenefitAccessDetails({ benefitId, regionCode }: BenefitRequest) {
  const region = useRegion(regionCode);
  return useQuery({ ...accessDetailsOptions(region, benefitId ?? ''), enabled: Boolean(benefitId) });
}

/** Null also when the benefit can't be had. Fetch `benefitOptions` where the difference matters. */
export const getBenefit = async ({ benefitId, regionCode }: BenefitRequest) =>
  benefitId ? queryClient.fetchQuery(benefitOptions(regionNow(regionCode), benefitId)).catch(() => null) : null;
