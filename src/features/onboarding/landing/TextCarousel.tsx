import { type ViewStyle, useWindowDimensions } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';

import { Box, Text } from '@/design-system';

const HEIGHT = 200;

/** Lines fade on their way, or the edges of the carousel would cut through them. */
function slide(pagesAway: number): ViewStyle {
  'worklet';
  return { opacity: Math.max(0, 1 - 3 * Math.abs(pagesAway)), transform: [{ translateY: pagesAway * HEIGHT }] };
}

interface Props {
  data: string[];
}

/** Lines that follow each other by themselves, upwards. */
export function TextCarousel({ data }: Props) {
  const { width, height } = useWindowDimensions();
  const isSmall = height < 700 || width < 400;
  return (
    // Screen readers get all lines at once: moving ones can't be read out.
    <Box accessible accessibilityLabel={data.join('. ')} overflow="hidden">
      <Carousel
        data={data}
        renderItem={({ item }) => (
          <Box flex={1} justifyContent="flex-end">
            <Text variant="heavy" fontSize={isSmall ? 32 : 40} lineHeight={isSmall ? 40 : 48} numberOfLines={4}>
              {item}
            </Text>
          </Box>
        )}
        orientation="vertical"
        loop
        autoplay
        autoplayInterval={2000}
        itemAnimation={slide}
        style={{ width: '100%', height: HEIGHT }}
      />
    </Box>
  );
}
