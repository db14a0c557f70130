import { type ViewStyle, useWindowDimensions } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Carousel } from 'react-native-reanimated-carousel';

import { Box, Text, useFontScale } from '@/design-system';

const HEIGHT = 200;
/** The lines are large already: the longest word has to fit into the width, and the buttons onto the screen. */
const largestScale = (windowWidth: number) => Math.min(1.3, windowWidth / 300);

/** Lines fade on their way, or the edges of the carousel would cut through them. */
const slideOver = (height: number) => (pagesAway: number) => {
  'worklet';
  const transform = [{ translateY: pagesAway * height }];
  return { opacity: Math.max(0, 1 - 3 * Math.abs(pagesAway)), transform } satisfies ViewStyle;
};

interface Props {
  data: string[];
}

/** Lines that follow each other by themselves, upwards. */
export function TextCarousel({ data }: Props) {
  const { width, height } = useWindowDimensions();
  const isSmall = height < 700 || width < 400;
  const maxScale = largestScale(width);
  const isMotionReduced = useReducedMotion();
  const ownHeight = HEIGHT * Math.min(useFontScale(), maxScale);
  return (
    // Screen readers get all lines at once: moving ones can't be read out.
    <Box accessible accessibilityLabel={data.join('. ')} overflow="hidden">
      <Carousel
        data={data}
        renderItem={({ item }) => (
          <Box flex={1} justifyContent="flex-end" paddingBottom="s2">
            <Text
              variant="heavy"
              fontSize={isSmall ? 32 : 40}
              lineHeight={isSmall ? 40 : 48}
              maxFontSizeMultiplier={maxScale}
              numberOfLines={4}
            >
              {item}
            </Text>
          </Box>
        )}
        orientation="vertical"
        loop
        autoplay={!isMotionReduced}
        autoplayInterval={2000}
        itemAnimation={slideOver(ownHeight)}
        style={{ width: '100%', height: ownHeight }}
      />
    </Box>
  );
}
