import { type Benefit, type BenefitTag, calculateBenefitTags } from '@/data';
import type { TagProps } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import { useExpiresOnText } from './useExpiresOnText';

type MaybeBenefit = Benefit | null | undefined;

/** Gives functions that turn a benefit into the tags of its card. */
export function useTag() {
  const { t } = useTranslation();
  const { calculateExpiresOnText } = useExpiresOnText();

  function toProps(tag: BenefitTag, { endDate }: Benefit): TagProps | undefined {
    switch (tag) {
      case 'limited-time-only': {
        const text = endDate && calculateExpiresOnText(endDate);
        return text ? { text, Icon: Icons.Timer, backgroundColor: 'brand_acid_green' } : undefined;
      }
      case 'exclusive':
        return { text: t('PerkTerms.Exclusive'), Icon: Icons.TopBrands, backgroundColor: 'brand_spring_green' };
      case 'boosted':
        return { text: t('PerkTerms.Boosted'), Icon: Icons.Flame, backgroundColor: 'brand_orchid_pink' };
    }
  }

  const calculateBenefitTagsProps = (benefit: MaybeBenefit): TagProps[] =>
    benefit ? calculateBenefitTags(benefit).flatMap((tag) => toProps(tag, benefit) ?? []) : [];

  const calculateBenefitTagProps = (benefit: MaybeBenefit): TagProps | undefined =>
    calculateBenefitTagsProps(benefit)[0];

  return { calculateBenefitTagsProps, calculateBenefitTagProps };
}
