import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { useTag } from '@/cards';
import {
  type Benefit,
  transformMarketplaceBenefitResponseToBenefitResponse,
  useGetBenefit,
  useGetPartnerBenefits,
} from '@/data';

import { isFirstFetch, isFurtherFetch } from './fetchStates';
import type { PartnerBenefitProps } from '../sections/partnerScreenConfig';

/** The shape of benefits in the partner's list, in the group in which that one would stand there. */
function toListed(served: Benefit | null): Benefit | null {
  const benefit = transformMarketplaceBenefitResponseToBenefitResponse(served);
  if (!served || !benefit) return null;
  const { perkExclusivityType } = served.content;
  return { ...benefit, content: { ...benefit.content, perkExclusivityType } };
}

/**
 * Keeps the benefit that a link names and the partner's list lacks, for as long as the member looks at the page:
 * opening another card changes the route, and must not take the first one away.
 */
function useUnlistedId(benefitId: string | undefined, listed: Benefit[] | undefined, isLoading: boolean) {
  const [unlistedId, setUnlistedId] = useState<string>();
  useFocusEffect(useCallback(() => () => setUnlistedId(undefined), []));
  const isUnlisted = Boolean(benefitId) && !isLoading && !listed?.some(({ id }) => id === benefitId);
  if (isUnlisted && unlistedId !== benefitId) setUnlistedId(benefitId);
  return unlistedId;
}

/** What a partner offers, with the benefit that the route names, even if the partner's list hasn't got it. */
export function usePartnerBenefits({ partnerId, benefitId }: { partnerId: string | undefined; benefitId?: string }) {
  const { calculateBenefitTagsProps } = useTag();
  const list = useGetPartnerBenefits({ partnerId });
  const unlistedId = useUnlistedId(benefitId, list.data, isFirstFetch(list));
  const unlisted = useGetBenefit({ benefitId: unlistedId, select: toListed });

  const listed = list.data ?? [];
  // By now the list may hold it: what was shown first was yesterday's.
  const isListed = listed.some(({ id }) => id === unlisted.data?.id);
  const all = unlisted.data && !isListed ? [...listed, unlisted.data] : listed;
  const toCard = (benefit: Benefit): PartnerBenefitProps => ({
    id: benefit.id,
    partnerId: benefit.partnerId,
    title: benefit.displayName,
    benefitImage: benefit.defaultImageUrl ?? '',
    type: benefit.type,
    perkExclusivityType: benefit.content.perkExclusivityType,
    tags: calculateBenefitTagsProps(benefit),
  });

  return {
    benefits: all.filter(({ type }) => type !== 'competition').map(toCard),
    giveawaysIds: all.filter(({ type }) => type === 'competition').map(({ id }) => id),
    isLoading: isFirstFetch(list) || isFirstFetch(unlisted),
    /** The list can't be had, which is not the same as an empty one. */
    areBenefitsMissing: !list.data,
    isRefetching: isFurtherFetch(list) || isFurtherFetch(unlisted),
    async refetch() {
      await list.refetch();
      if (unlistedId) await unlisted.refetch();
    },
  };
}
