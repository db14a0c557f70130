import { BrandCard, PerkCardHorizontal, Saveable, benefitToSaveableBenefitProps, useTag } from '@/cards';
import type { EnrichedBenefit, PartnerRecord } from '@/data';
import { theme } from '@/design-system';

/** More wouldn't fit beside each other. */
const MOST_TAGS = 2;

interface CardProps<Item> {
  /** Missing while it's on its way. */
  item?: Item;
  onPress: () => void;
}

export function RenderOfferCard({ item, onPress }: CardProps<EnrichedBenefit>) {
  const { calculateBenefitTagsProps } = useTag();
  const { benefit, partner } = item ?? {};
  return (
    <Saveable
      type="benefit"
      position="top-right"
      benefit={benefitToSaveableBenefitProps(benefit)}
      trackingPlacement="saved-offers"
    >
      <PerkCardHorizontal
        fullWidth
        imageUrl={benefit?.defaultImageUrl}
        title={partner?.displayName}
        text={benefit?.displayName}
        tags={calculateBenefitTagsProps(benefit).slice(0, MOST_TAGS)}
        onPress={onPress}
      />
    </Saveable>
  );
}

export function RenderPartnerCard({ item: partner, onPress }: CardProps<PartnerRecord>) {
  return (
    <Saveable
      type="brand"
      position="bottom-right"
      brand={partner}
      style={{ end: theme.spacing.s2 }}
      trackingPlacement="saved-brands"
    >
      <BrandCard title={partner?.displayName} imageUrl={partner?.logo} onPress={onPress} />
    </Saveable>
  );
}
