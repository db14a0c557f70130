import { useState } from 'react';

import { PerkCard, Saveable } from '@/cards';
import {
  Box,
  ColumnComponent,
  ItemSeparatorComponent,
  List,
  Text,
  useResponsive,
  useScreenContainerStyles,
} from '@/design-system';

import { offer } from '../offers';
import { SignedIn } from '../SignedIn';

const offers = Array.from({ length: 500 }, (_, index) => offer(index, `Offer ${index}`));

/** A long list as members meet it: pictures, hearts and columns. The line on top counts what was seen. */
export default function Grid() {
  const [seen, setSeen] = useState<ReadonlySet<string>>(new Set());
  const { contentContainer } = useScreenContainerStyles();
  const { isDesktop, isGtTablet } = useResponsive();
  const numColumns = isDesktop ? 4 : isGtTablet ? 3 : 2;
  return (
    <SignedIn>
      <Text variant="body_small" numberOfLines={1} padding="s2" testID="seen">
        {`${seen.size} seen: ${[...seen].join(' ')}`}
      </Text>
      <Box flex={1}>
        <List
          key={numColumns}
          data={offers}
          numColumns={numColumns}
          keyExtractor={({ benefit }) => benefit.id}
          contentContainerStyle={contentContainer}
          ItemSeparatorComponent={ItemSeparatorComponent}
          onItemsImpressionChanged={({ changed }) =>
            setSeen((before) => new Set([...before, ...changed.map(({ item }) => item.benefit.id.slice(8))]))
          }
          renderItem={({ item: { benefit, partner } }) => (
            <ColumnComponent>
              <Saveable
                type="benefit"
                position="bottom-right"
                benefit={{ id: benefit.id, type: 'offer', brandId: benefit.partnerId, name: benefit.displayName }}
              >
                <PerkCard
                  width="100%"
                  imageUrl={benefit.defaultImageUrl}
                  partnerLogoUrl={partner?.logo}
                  title={partner?.displayName}
                  text={benefit.displayName}
                />
              </Saveable>
            </ColumnComponent>
          )}
        />
      </Box>
    </SignedIn>
  );
}
