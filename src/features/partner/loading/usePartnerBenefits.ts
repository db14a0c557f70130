import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import {
  type Benefit,
  stageOf,
  stageOfPage,
  transformMarketplaceBenefitResponseToBenefitResponse,
  useGetBenefit,
  useGetPartnerBenefits,
} from '@/data';

import { useSelectAndTransformBenefit } from './useSelectAndTransformBenefit';

/** The shape of benefits in the partner's list, in the group in which that one would stand there. */
function toListed(served: Benefit | null): Benefit | null {
  const benefit = transformMarketplaceBenefitResponseToBenefitResponse(served);
  if (!served || !benefit) return null;
  const { perkExclusivityType } = served.content;
  return { ...benefit, content: { ...benefit.content, perkExclusivityType } };
}

/**
 * Keeps the benefit that a link names and the partner's list lacks, for as long as the member looks at the page:
 * opening another card changes the route, and must not take the first one away. A list that isn't there yet lacks it
 * too: whichever arrives first will do to ask for the code.
 */
function useUnlistedId(benefitId: string | undefined, listed: Benefit[] | undefined) {
  const [unlistedId, setUnlistedId] = useState<string>();
  useFocusEffect(useCallback(() => () => setUnlistedId(undefined), []));
  const isUnlisted = Boolean(benefitId) && !listed?.some(({ id }) => id === benefitId);
  if (isUnlisted && unlistedId !== benefitId) setUnlistedId(benefitId);
  return unlistedId;
}

/** What a partner offers, with the benefit that the route names, even if the partner's list hasn't got it. */
export function usePartnerBenefits({ partnerId, benefitId }: { partnerId: string | undefined; benefitId?: string }) {
  const selectAndTransformBenefit = useSelectAndTransformBenefit();
  const list = useGetPartnerBenefits({ partnerId });
  const unlistedId = useUnlistedId(benefitId, list.data);
  const unlisted = useGetBenefit({ benefitId: unlistedId, select: toListed });

  const listed = list.data ?? [];
  const isListed = listed.some(({ id }) => id === unlistedId);
  const all = unlisted.data && !isListed ? [...listed, unlisted.data] : listed;

  return {
    /** The one that the route names. */
    openBenefit: all.find(({ id }) => id === benefitId),
    ...selectAndTransformBenefit(all),
    isLoading: stageOfPage(list) === 'loading' || (!isListed && stageOf(unlisted) === 'loading'),
    /** The list can't be had, which is not the same as an empty one. */
    areBenefitsMissing: !list.data,
    isFetching: list.isFetching || (!isListed && unlisted.isFetching),
    async refetch() {
      await list.refetch();
      if (!isListed && unlistedId) await unlisted.refetch();
    },
  };
}
