import type { ComponentProps } from 'react';

import { Box, HorizontalCarousel, theme } from '@/design-system';

import type { SectionHost } from '../../section';
import type { BenefitItem } from './benefitItems';
import { BenefitTile } from './BenefitTile';

type BenefitRowProps = Pick<SectionHost<BenefitItem>, 'isVisible' | 'onItemsImpressionChanged'> &
  Pick<ComponentProps<typeof BenefitTile>, 'trackingPlacement' | 'context'> & {
    items: BenefitItem[];
    /** Stands before the position in each tile's identifier. */
    testIDPrefix: string;
    onPressItem: (item: BenefitItem, index: number) => void;
  };

/** One row of benefits from edge to edge. */
export function BenefitRow({ items, testIDPrefix, onPressItem, trackingPlacement, context, ...host }: BenefitRowProps) {
  return (
    <Box variant="fullBleed">
      <HorizontalCarousel
        {...host}
        resetScrollOnDataChange
        data={items}
        keyExtractor={({ data }, index) => `${data.benefit?.id}_${index}`}
        contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
        renderItem={({ item, index }) => (
          <BenefitTile
            item={item}
            trackingPlacement={trackingPlacement}
            context={context}
            testID={`${testIDPrefix}-${index}`}
            onPress={() => onPressItem(item, index)}
          />
        )}
      />
    </Box>
  );
}
