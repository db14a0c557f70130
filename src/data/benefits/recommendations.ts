import { queryOptions, useQueries, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { useAuth0Store } from '@/identity';
import { apiClient, queryClient } from '@/network';
import { uriSafeBase64Encode } from '@/reporting';

import { type Fields, foundOrNot, listOfGood, maybe, readFound } from '../answers';
import { LISTED } from '../freshness';
import { type Combine, type ItemState, combineList, isPlaceholderId, placeholderIds, settled } from '../itemStates';
import { refetchLost } from '../refetch';
import { useRegion } from '../region';
import { stageOfPage } from '../stage';
import { benefitOptions } from './benefits';
import { type EnrichedBenefit, withPartner } from './enrichedBenefits';
import { transformMarketplaceBenefitResponseToBenefitResponse } from './normaliseBenefit';

const RecommendationSchema = z
  .looseObject({
    /** The benefit. */
    Id: z.string(),
    item_id: maybe(z.string()),
  })
  .describe('recommendation');

export type RecommendationItem = Fields<typeof RecommendationSchema>;

interface RecommendationRequest {
  recommendationId: string;
  regionCode: string;
  /** An anonymous profile to recommend for, instead of the member. */
  anonUserId?: string | null;
  memberId: string | null;
  size?: number;
  fillWithRandom?: boolean;
}

async function fetchRecommendations(request: RecommendationRequest): Promise<RecommendationItem[]> {
  const { anonUserId, memberId, ...list } = request;
  if (!anonUserId && !memberId) return [];
  const whom = anonUserId ? { base64Id: uriSafeBase64Encode(anonUserId) } : { memberId };
  const answer = await apiClient.bloomreachApi.get('/recommendations', {
    params: { ...list, allowedAttributes: ['Id'], ...whom },
    ...foundOrNot,
  });
  return readFound(answer, listOfGood(RecommendationSchema)) ?? [];
}

const recommendationsOptions = (request: RecommendationRequest) => {
  const { regionCode, memberId, anonUserId, recommendationId, size, fillWithRandom } = request;
  return queryOptions({
    queryKey: ['recommendations', regionCode, memberId, anonUserId, recommendationId, { size, fillWithRandom }],
    queryFn: () => fetchRecommendations(request),
    ...LISTED,
  });
};

async function fetchRecommended(benefitId: string, regionCode: string): Promise<EnrichedBenefit | null> {
  // The query around this tries again: with both, a member would wait for half a minute and more.
  const served = await queryClient.fetchQuery({ ...benefitOptions(regionCode, benefitId), retry: false });
  const benefit = transformMarketplaceBenefitResponseToBenefitResponse(served);
  return benefit && withPartner(benefit, regionCode);
}

const CONTENT = 'recommendation-content';

const recommendedOptions = (benefitId: string, regionCode: string, enabled: boolean) =>
  queryOptions({
    queryKey: [CONTENT, benefitId, regionCode],
    queryFn: () => fetchRecommended(benefitId, regionCode),
    enabled: enabled && !isPlaceholderId(benefitId),
  });

/** The service may name one item twice. */
function distinctBenefitIds(items: RecommendationItem[]) {
  const ids = new Map<string, string>();
  for (const { item_id, Id } of items) {
    const key = item_id || Id;
    if (!ids.has(key)) ids.set(key, Id);
  }
  return [...ids.values()];
}

type ItemStates = ItemState<EnrichedBenefit | null>[];

interface RecommendationsOptions<Combined> extends Omit<RecommendationRequest, 'regionCode' | 'memberId'> {
  regionCode?: string;
  enabled?: boolean;
  combine?: Combine<EnrichedBenefit | null, Combined>;
}

/** What the marketing platform recommends to the member, or to an anonymous profile. */
export function useGetRecommendations<Combined = ItemStates>({
  regionCode,
  enabled = true,
  combine,
  ...request
}: RecommendationsOptions<Combined>) {
  const region = useRegion(regionCode);
  const memberId = useAuth0Store((state) => state.quorvex_id);
  const list = useQuery({
    ...recommendationsOptions({ ...request, regionCode: region, memberId }),
    enabled: enabled && (Boolean(memberId) || request.anonUserId !== undefined),
  });
  const items = settled(list);
  const benefitIds = items ? distinctBenefitIds(items) : placeholderIds(request.size);
  const { results, stage } = useQueries({
    queries: benefitIds.map((benefitId) => recommendedOptions(benefitId, region, enabled)),
    combine: combineList(combine),
  });
  const listStage = stageOfPage(list);
  return {
    result: results,
    refetch: () => Promise.all([list.refetch(), refetchLost([CONTENT])]),
    isRefetching: list.isRefetching,
    /** Of the list, and then of what it names. */
    stage: listStage === 'there' ? stage : listStage,
  };
}
