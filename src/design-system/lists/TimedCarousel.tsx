import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, type CarouselPanGesture, Pagination } from 'react-native-reanimated-carousel';

import { Box, theme, useResponsiveScreenPadding } from '../theme';
import { type RowFlag, followRowFlag } from './rowFlags';
import { useIsScreenReaderOn } from './useIsScreenReaderOn';

export type TimedCarouselProps<Item> = {
  data: Item[];
  renderCard: (card: { item: Item; index: number }) => ReactElement;
  /** Goes on from card to card by itself. */
  autoplay?: boolean;
  animationTimeInMs?: number;
  /** Gets the position of each card that becomes the shown one, the first one included. */
  onProgressChange?: (index: number) => void;
  /** The flag of the row that holds the carousel: while it is off, nothing moves and nothing counts as shown. */
  isVisible?: RowFlag;
};

const { colors, spacing } = theme;

const GAP = spacing.s2;
/** On wide windows the neighbours fill the rest. */
const WIDEST_CARD = 480;
const CARD_RATIO = 6 / 5;

const dot = { width: 6, height: 6, backgroundColor: colors.silver_main };
const activeDot = { width: 18, backgroundColor: colors.black };

/** Leaves up-and-down movements to the page around the carousel. */
function onlySideways(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  gesture.config.touchAction = 'pan-y';
}

export function TimedCarousel<Item>(props: TimedCarouselProps<Item>) {
  const { data, renderCard, autoplay = false, animationTimeInMs = 3000, onProgressChange, isVisible } = props;
  const [isOnScreen, setIsOnScreen] = useState(false);
  const [shownIndex, setShownIndex] = useState(0);
  const isScreenReaderOn = useIsScreenReaderOn();
  const progress = useSharedValue(0);
  const screenPadding = spacing[useResponsiveScreenPadding()];
  const { width } = useWindowDimensions();
  const cardWidth = Math.min(width - 2 * screenPadding, WIDEST_CARD);
  const hasSeveral = data.length > 1;

  useEffect(() => followRowFlag(isVisible, setIsOnScreen), [isVisible]);

  const reportShownCard = useEffectEvent(() => onProgressChange?.(shownIndex));
  useEffect(() => {
    if (isOnScreen && shownIndex < data.length) reportShownCard();
  }, [isOnScreen, shownIndex, data]);

  return (
    <Box gap="s3" alignItems="center" overflow="hidden">
      <Carousel
        data={data}
        renderItem={({ item, index }) => (
          <Box flex={1} marginRight="s2">
            {renderCard({ item, index })}
          </Box>
        )}
        loop={hasSeveral}
        scrollEnabled={hasSeveral}
        autoplay={autoplay && hasSeveral && isOnScreen && !isScreenReaderOn}
        autoplayInterval={animationTimeInMs}
        itemSize={cardWidth + GAP}
        style={{ width: cardWidth + GAP, height: cardWidth / CARD_RATIO, marginRight: -GAP, overflow: 'visible' }}
        contentContainerStyle={{ overflow: 'visible' }}
        progress={progress}
        onSnapToItem={setShownIndex}
        onConfigurePanGesture={onlySideways}
      />
      {hasSeveral && (
        <Box importantForAccessibility="no-hide-descendants" aria-hidden>
          <Pagination
            count={data.length}
            progress={progress}
            dotStyle={dot}
            activeDotStyle={activeDot}
            containerStyle={{ gap: 6 }}
          />
        </Box>
      )}
    </Box>
  );
}
