import { BrandCard, PerkCardHorizontal, Saveable, benefitToSaveableBenefitProps, useTag } from '@/cards';
import { theme } from '@/design-system';

import type { BrandTile, OfferTile } from './savedRows';

/** More wouldn't fit beside each other. */
const MOST_TAGS = 2;

export function SavedOffer({ tile, onPress }: { tile: OfferTile; onPress: (tile: OfferTile) => void }) {
  const { calculateBenefitTagsProps } = useTag();
  const { benefit, partner } = tile.content ?? {};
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
        onPress={() => onPress(tile)}
      />
    </Saveable>
  );
}

export function SavedBrand({ tile, onPress }: { tile: BrandTile; onPress: (tile: BrandTile) => void }) {
  const { content: partner } = tile;
  return (
    <Saveable
      type="brand"
      position="bottom-right"
      brand={partner}
      style={{ end: theme.spacing.s2 }}
      trackingPlacement="saved-brands"
    >
      <BrandCard title={partner?.displayName} imageUrl={partner?.logo} onPress={() => onPress(tile)} />
    </Saveable>
  );
}
