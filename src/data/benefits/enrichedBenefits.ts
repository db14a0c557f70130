import { queryOptions, useQueries, useQuery } from '@tanstack/react-query';

import { queryClient } from '@/network';

import { type PartnerRecord, getPartner } from '../brands/partners';
import { combineStates } from '../itemStates';
import { useRegion } from '../region';
import { type Benefit, fetchBenefit } from './benefits';
import { BENEFIT_LISTS } from './listedBenefits';

/** A benefit with the brand that gives it, when there is such a brand. */
export interface EnrichedBenefit {
  benefit: Benefit;
  partner?: PartnerRecord;
}

export async function withPartner(benefit: Benefit, regionCode: string): Promise<EnrichedBenefit> {
  const partner = await getPartner({ regionCode, partnerId: benefit.partnerId });
  return partner ? { benefit, partner } : { benefit };
}

interface EnrichedBenefitRequest {
  benefitId: string;
  regionCode: string;
}

export async function fetchEnrichedBenefit({ benefitId, regionCode }: EnrichedBenefitRequest) {
  const benefit = await fetchBenefit(regionCode, benefitId);
  return benefit && withPartner(benefit, regionCode);
}

const buildEnrichedBenefitQueryKey = ({ regionCode, benefitId }: EnrichedBenefitRequest) => [
  BENEFIT_LISTS.enriched,
  { regionCode, benefitId },
];

const enrichedBenefitOptions = (regionCode: string, benefitId: string) =>
  queryOptions({
    queryKey: buildEnrichedBenefitQueryKey({ regionCode, benefitId }),
    queryFn: () => fetchEnrichedBenefit({ regionCode, benefitId }),
  });

/** Starts an item of a feed from the answer that another section got for the same benefit, and as old as that. */
export function fromEnriched(regionCode: string, address: string) {
  const benefitId = /\/benefits\/([^/?]+)$/.exec(address)?.[1] ?? '';
  const known = () => queryClient.getQueryState(enrichedBenefitOptions(regionCode, benefitId).queryKey);
  return { initialData: () => known()?.data, initialDataUpdatedAt: () => known()?.dataUpdatedAt };
}

export function useGetEnrichedBenefit({ benefitId, regionCode }: { benefitId: string; regionCode?: string }) {
  return useQuery(enrichedBenefitOptions(useRegion(regionCode), benefitId));
}

/** One state for each distinct identifier, in order. */
export function useGetEnrichedBenefits({ benefitIds, regionCode }: { benefitIds: string[]; regionCode?: string }) {
  const region = useRegion(regionCode);
  return useQueries({
    queries: [...new Set(benefitIds)].map((benefitId) => enrichedBenefitOptions(region, benefitId)),
    combine: combineStates<EnrichedBenefit | null>(),
  });
}
