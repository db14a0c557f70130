import { useRecyclingState } from '@shopify/flash-list';
import { type ReactElement, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { useIsMirrored } from '../root';
import { Box, theme, useResponsiveScreenPadding } from '../theme';
import { pageOffset } from './pageOffset';
import { type RowFlag, followRowFlag } from './rowFlags';
import { useIsScreenReaderOn } from './useIsScreenReaderOn';

export type TimedCarouselProps<Item> = {
  data: Item[];
  renderCard: (card: { item: Item; index: number }) => ReactElement;
  /** Goes on from card to card by itself, and back to the first after the last. */
  autoplay?: boolean;
  animationTimeInMs?: number;
  /** Gets the position of each card that becomes the shown one, the first one included. */
  onProgressChange?: (index: number) => void;
  /** The flag of the row that holds the carousel: while it is off, nothing moves and nothing counts as shown. */
  isVisible?: RowFlag;
};

const { breakpoints, colors, spacing } = theme;

const HIGHEST_CARD = 400;
const CARD_RATIO = 6 / 5;

/** Without a scroll event for this long, the carousel stands still. */
const SETTLED_MS = 120;

/** Shows one large card at a time, from edge to edge of the screen. */
export function TimedCarousel<Item>({
  data,
  renderCard,
  autoplay = false,
  animationTimeInMs = 3000,
  onProgressChange,
  isVisible,
}: TimedCarouselProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isOnScreen, setIsOnScreen] = useState(false);
  const [isTouched, setIsTouched] = useState(false);
  const [hasFocus, setHasFocus] = useState(false);
  // A list hands the same views on to the carousel of another row.
  const [shownIndex, setShownIndex] = useRecyclingState(0, [isVisible]);
  const isMirrored = useIsMirrored();
  const isScreenReaderOn = useIsScreenReaderOn();
  const isMotionReduced = useReducedMotion();
  const screenPadding = useResponsiveScreenPadding();
  const width = Math.min(useWindowDimensions().width, breakpoints.maxWidth);
  const height = Math.min((width - 2 * spacing[screenPadding]) / CARD_RATIO, HIGHEST_CARD);
  const isLeftAlone = !isTouched && !hasFocus && !isScreenReaderOn && !isMotionReduced;
  const isPlaying = autoplay && data.length > 1 && isOnScreen && isLeftAlone;

  useEffect(() => followRowFlag(isVisible, setIsOnScreen), [isVisible]);

  const offsetOf = (index: number) => pageOffset(index, width, data.length, isMirrored);
  const beginAnew = useEffectEvent(() => scroller.current?.scrollTo({ x: offsetOf(0), animated: false }));
  useLayoutEffect(() => {
    clearTimeout(settling.current);
    beginAnew();
  }, [isVisible]);

  // On the way back to the first card the others rush by: only the one where it comes to rest is shown.
  const settleAt = (offset: number) => {
    clearTimeout(settling.current);
    const index = Math.round(Math.abs(offset - offsetOf(0)) / width);
    // Its size stays the same: the list around needn't measure again.
    settling.current = setTimeout(() => setShownIndex(index, true), SETTLED_MS);
  };
  useEffect(() => () => clearTimeout(settling.current), []);

  const showNext = useEffectEvent(() => {
    const next = (shownIndex + 1) % data.length;
    scroller.current?.scrollTo({ x: offsetOf(next), animated: true });
  });
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setTimeout(showNext, animationTimeInMs);
    return () => clearTimeout(timer);
  }, [isPlaying, shownIndex, animationTimeInMs]);

  const reportShownCard = useEffectEvent(() => onProgressChange?.(shownIndex));
  useEffect(() => {
    if (isOnScreen && shownIndex < data.length) reportShownCard();
  }, [isOnScreen, shownIndex, data]);

  const hold = () => setIsTouched(true);
  const release = () => setIsTouched(false);

  return (
    <Box
      gap="s3"
      alignSelf="center"
      width={width}
      onTouchStart={hold}
      onTouchEnd={release}
      onTouchCancel={release}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
    >
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        // The phone takes a touch away from the page once it scrolls: these say that the finger is still there.
        onScrollBeginDrag={hold}
        onScrollEndDrag={release}
        onScroll={({ nativeEvent }) => settleAt(nativeEvent.contentOffset.x)}
      >
        {data.map((item, index) => (
          <Box key={index} width={width} height={height} paddingHorizontal={screenPadding}>
            {renderCard({ item, index })}
          </Box>
        ))}
      </ScrollView>
      {data.length > 1 && (
        <Box flexDirection="row" justifyContent="center" gap="s1_5" aria-hidden>
          {data.map((_, index) => (
            <Animated.View key={index} style={[dot, index === shownIndex && shownDot]} />
          ))}
        </Box>
      )}
    </Box>
  );
}

const dot = {
  width: 6,
  height: 6,
  borderRadius: 3,
  backgroundColor: colors.silver_main,
  transitionProperty: ['width', 'backgroundColor'],
  transitionDuration: 200,
} as const;

const shownDot = { width: 18, backgroundColor: colors.black };
