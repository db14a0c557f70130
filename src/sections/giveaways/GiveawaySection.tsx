import { type ReactElement, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { GiveawayCard, GiveawayCardHorizontal, GiveawayTag } from '@/cards';
import type { FeedItem } from '@/data';
import { Box, HorizontalCarousel, theme } from '@/design-system';

import type { SectionHost } from '../section';
import { GiveAwayEmptySection } from './GiveAwayEmptySection';

export type GiveawaySectionProps = SectionHost<FeedItem> & {
  giveaways: FeedItem[];
  /** Some can't be had now, so that nobody knows whether there are none. */
  hasFailures?: boolean;
  sectionHeader?: ReactElement;
  cardOrientation?: 'vertical' | 'horizontal';
};

export function GiveawaySection({
  giveaways,
  hasFailures = false,
  sectionHeader,
  onPress,
  onOpen,
  cardOrientation = 'vertical',
  isVisible,
  onItemsImpressionChanged,
}: GiveawaySectionProps) {
  const { width: windowWidth } = useWindowDimensions();
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const width = (measuredWidth ?? windowWidth) * (giveaways.length > 1 ? 0.8 : 1);

  function open(item: FeedItem, index: number) {
    onPress?.({ type: 'content', item, index });
    if (item.benefit) onOpen({ pathname: '/giveaways/[id]', params: { id: item.benefit.id } });
  }

  if (giveaways.length === 0 && hasFailures) return null;
  return (
    <Box onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}>
      {sectionHeader}
      {giveaways.length === 0 ? (
        <GiveAwayEmptySection onOpen={onOpen} />
      ) : (
        <Box variant="fullBleed">
          <HorizontalCarousel
            isVisible={isVisible}
            onItemsImpressionChanged={onItemsImpressionChanged}
            data={giveaways}
            resetScrollOnDataChange
            keyExtractor={({ benefit }, index) => `${benefit?.id}_${index}`}
            contentContainerStyle={{ paddingBottom: theme.spacing.s4 }}
            renderItem={({ item, index }) => {
              const { benefit, partner } = item;
              const card = {
                title: benefit?.displayName,
                imageUrl: benefit?.defaultImageUrl,
                tag: <GiveawayTag benefit={benefit} />,
                onPress: () => open(item, index),
                testID: `home-giveaway-card-${index}`,
              };
              return cardOrientation === 'vertical' ? (
                <GiveawayCard {...card} partnerLogoUrl={partner?.logo} />
              ) : (
                <GiveawayCardHorizontal {...card} width={width} />
              );
            }}
          />
        </Box>
      )}
    </Box>
  );
}
