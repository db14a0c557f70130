import { useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { FEEDS_API_BASE_URL } from '@/config';
import { useAuthStore } from '@/member';
import { apiClient, pathSegment } from '@/network';

import { foundOrNot, listOfGood, maybe, readFound } from '../answers';
import { isUUID } from '../brands/isUUID';
import { LISTED } from '../freshness';
import { useRegion } from '../region';
import { type Benefit, BenefitSchema } from './benefits';
import { BENEFIT_LISTS } from './listedBenefits';

const MOST_BENEFITS = 40;

const ResolvedFeedSchema = z.looseObject({ items: maybe(listOfGood(BenefitSchema)) }).describe('brand’s benefits');

async function fetchBenefitsFeed(regionCode: string, partnerId: string, memberTargets: string): Promise<Benefit[]> {
  if (!isUUID(partnerId)) return [];
  const answer = await apiClient.get(
    `${FEEDS_API_BASE_URL}/${pathSegment(regionCode)}/resolved-feeds/latest-benefits`,
    {
      params: { filters: `partner-${partnerId}`, memberTargets, pageSize: MOST_BENEFITS },
      ...foundOrNot,
    },
  );
  return readFound(answer, ResolvedFeedSchema)?.items ?? [];
}

interface PartnerBenefitsOptions<Selected> {
  partnerId: string | null | undefined;
  regionCode?: string;
  memberTargets?: string;
  select?: (benefits: Benefit[]) => Selected;
}

/** All benefits of a brand, giveaways included. */
export function useGetPartnerBenefits<Selected = Benefit[]>({
  partnerId,
  regionCode,
  memberTargets,
  select,
}: PartnerBenefitsOptions<Selected>) {
  const region = useRegion(regionCode);
  const userMemberTargets = useAuthStore((state) => state.userMemberTargets);
  const targets = memberTargets ?? userMemberTargets;
  return useQuery({
    queryKey: [BENEFIT_LISTS.ofPartner, partnerId, region, targets],
    queryFn: () => fetchBenefitsFeed(region, partnerId ?? '', targets),
    enabled: Boolean(partnerId),
    ...LISTED,
    select,
  });
}
