import { Text } from '@/design-system';
import { useTranslation } from '@/locales';
import { useAuthStore } from '@/member';

import { brandMarkup } from '../brandMarkup';
import type { OffersHeader as Kind } from './partnerScreenConfig';

interface Props {
  type: Kind;
  totalOffers: number;
  brandName: string;
}

export function ListGroupHeader({ type, totalOffers, brandName }: Props) {
  const { t } = useTranslation();
  const isGraduate = useAuthStore((state) => state.userMemberTargets === 'graduate');
  const brand = brandMarkup(brandName);

  function text() {
    switch (type) {
      case 'student-offers-header':
        return t(isGraduate ? 'PartnerPage.GraduateOffersFromBrand' : 'PartnerPage.StudentOffersFromBrand', { brand });
      case 'other-offers-header':
        return t('PartnerPage.BrandOffersForEveryone', { brand });
      case 'available-offers-header':
        return `${totalOffers} ${t('PerkTerms.PartnerAvailableOffers')}`;
    }
  }

  return (
    <Text color="secondary" fontSize={18} lineHeight={22} accessibilityRole="header" renderTags>
      {text()}
    </Text>
  );
}
