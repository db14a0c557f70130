import { Box, HorizontalCarousel, type HorizontalCarouselProps, Text, useHasLargeLetters } from '@/design-system';

import { useLines } from '../useLines';
import { PerkCard, TILE_HEIGHT, TILE_WIDTH } from '../perks';
import type { LeaderboardItem, LeaderboardPress } from './leaderboardItem';

export type LeaderboardRailProps<Item extends LeaderboardItem> = Pick<
  HorizontalCarouselProps<Item>,
  'data' | 'isVisible' | 'onItemsImpressionChanged'
> & { onPress?: LeaderboardPress<Item> };

function RankedName({ rank, name }: { rank: number; name: string }) {
  const lines = useLines();
  const isStacked = useHasLargeLetters();
  return (
    <Box
      flexGrow={1}
      flexDirection={isStacked ? 'column' : 'row'}
      alignItems={isStacked ? 'flex-start' : 'center'}
      gap="s2"
    >
      <Text variant="body_medium" flex={isStacked ? undefined : 1} numberOfLines={lines(2)}>
        {name}
      </Text>
      <Box
        aspectRatio={1}
        alignItems="center"
        justifyContent="center"
        paddingVertical="s1"
        paddingHorizontal="s2"
        borderRadius={4}
        backgroundColor="yellow"
      >
        <Text variant="body_medium" color="brand_brown_yellow" style={{ fontVariant: ['tabular-nums'] }}>
          {`#${rank}`}
        </Text>
      </Box>
    </Box>
  );
}

export function LeaderboardRail<Item extends LeaderboardItem>({ onPress, ...carousel }: LeaderboardRailProps<Item>) {
  return (
    <Box variant="fullBleed">
      <HorizontalCarousel
        {...carousel}
        resetScrollOnDataChange
        keyExtractor={({ data }, index) => `${data.benefit?.id}_${index}`}
        ListEmptyComponent={<Box minHeight={TILE_HEIGHT.default} minWidth={TILE_WIDTH} />}
        renderItem={({ item, index }) => {
          const { benefit, partner } = item.data;
          if (!benefit?.id) return null;
          return (
            <PerkCard
              variant="compact"
              imageUrl={benefit.defaultImageUrl}
              partnerLogoUrl={partner?.logo}
              text={<RankedName rank={index + 1} name={benefit.displayName} />}
              onPress={onPress && (() => onPress({ item, index }))}
            />
          );
        }}
      />
    </Box>
  );
}
