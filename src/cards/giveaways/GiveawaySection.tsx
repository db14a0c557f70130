import { useRouter } from 'expo-router';
import { type ReactElement, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import type { FeedItem } from '@/data';
import { Box, HorizontalCarousel, type HorizontalCarouselProps, theme } from '@/design-system';

import { GiveAwayEmptySection } from './GiveAwayEmptySection';
import { GiveawayCard } from './GiveawayCard';
import { GiveawayCardHorizontal } from './GiveawayCardHorizontal';
import { GiveawayTag } from './GiveawayTag';

export interface GiveawayPressEvent {
  type: 'content';
  item: FeedItem;
  index: number;
}

export type GiveawaySectionProps = Pick<HorizontalCarouselProps<FeedItem>, 'isVisible' | 'onItemsImpressionChanged'> & {
  giveaways: FeedItem[];
  sectionHeader?: ReactElement;
  /** Comes before the giveaway opens. */
  onPress?: (event: GiveawayPressEvent) => void;
  cardOrientation?: 'vertical' | 'horizontal';
};

export function GiveawaySection({
  giveaways,
  sectionHeader,
  onPress,
  cardOrientation = 'vertical',
  ...carousel
}: GiveawaySectionProps) {
  const router = useRouter();
  const { width: windowWidth } = useWindowDimensions();
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const width = (measuredWidth ?? windowWidth) * (giveaways.length > 1 ? 0.8 : 1);

  function open(item: FeedItem, index: number) {
    onPress?.({ type: 'content', item, index });
    if (item.benefit) router.push({ pathname: '/giveaways/[id]', params: { id: item.benefit.id } });
  }

  return (
    <Box onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}>
      {sectionHeader}
      {giveaways.length === 0 ? (
        <GiveAwayEmptySection />
      ) : (
        <Box variant="fullBleed">
          <HorizontalCarousel
            {...carousel}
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
