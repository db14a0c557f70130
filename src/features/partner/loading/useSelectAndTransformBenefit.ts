import { benefitToSaveableBenefitProps, useTag } from '@/cards';
import type { Benefit } from '@/data';

import type { PartnerBenefitProps } from '../sections/partnerScreenConfig';

/** Gives what makes cards of a partner's benefits. Giveaways have pages of their own and stand apart. */
export function useSelectAndTransformBenefit() {
  const { calculateBenefitTagsProps } = useTag();
  const toCard = (benefit: Benefit): PartnerBenefitProps => ({
    id: benefit.id,
    partnerId: benefit.partnerId,
    title: benefit.displayName,
    benefitImage: benefit.defaultImageUrl ?? '',
    channel: benefit.channel,
    type: benefit.type,
    perkExclusivityType: benefit.content.perkExclusivityType,
    tags: calculateBenefitTagsProps(benefit),
    saveable: benefitToSaveableBenefitProps(benefit),
  });
  return (all: Benefit[]) => ({
    benefits: all.filter(({ type }) => type !== 'competition').map(toCard),
    giveawaysIds: all.filter(({ type }) => type === 'competition').map(({ id }) => id),
  });
}
