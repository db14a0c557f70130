import type { PartnerRecord } from '@/data';
import { useAuthStore, useFlag } from '@/member';

import { useHasAvailableAt, useHasSimilarBrands } from '../related/relatedBenefits';
import { type PartnerPage, buildPartnerScreenConfig } from './partnerScreenConfig';

const TRACKED = { track: true };

type Offers = Pick<PartnerPage, 'state' | 'benefits' | 'areBenefitsMissing' | 'giveawaysIds'>;

export function usePartnerScreenConfig({ partner, ...offers }: Offers & { partner: PartnerRecord | null | undefined }) {
  const { id: partnerId = '', customerLevel, partnerRelations } = partner ?? {};
  const isAvailableAtOn = useFlag('partner-available-at', false, TRACKED);
  const isSimilarBrandsOn = useFlag('partner-similar-brands', false, TRACKED);
  return buildPartnerScreenConfig({
    ...offers,
    customerLevel,
    isGraduate: useAuthStore((state) => state.userMemberTargets === 'graduate'),
    isPartnerOffersGroupingEnabled: useFlag('partner-offers-grouping', false),
    isPartnerPetitionFormEnabled: useFlag('partner-petition-form', false),
    isPartnerAvailableAtEnabled: useHasAvailableAt({
      partnerId,
      enabled: isAvailableAtOn && Boolean(partnerRelations?.displayAvailableAt),
    }),
    isPartnerSimilarBrandsEnabled: useHasSimilarBrands({
      partnerId,
      enabled: isSimilarBrandsOn && Boolean(partnerRelations?.displaySimilarTo),
    }),
  });
}
