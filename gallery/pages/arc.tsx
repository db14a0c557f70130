import { processColor } from 'react-native';
import { interpolateColor, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';

import { AnimatedArc, Arc, Box, Button, VerticalArc, theme } from '@/design-system';

import { Page, Sample } from '../Page';

const { primary_main: blue, excitement: pink } = theme.colors;

export default function Arcs() {
  const progress = useSharedValue(0);
  const animatedProps = useAnimatedProps(() => {
    const color = interpolateColor(progress.get(), [0, 1], [blue, pink]);
    // In a browser the drawing only takes an animated colour in this form.
    return { fill: { type: 0, payload: processColor(color) } as never };
  });
  return (
    <Page>
      <Sample name="Arc">
        <Box variant="fullBleed">
          <Arc fill="primary_main" />
        </Box>
      </Sample>
      <Sample name="Arc, inverted">
        <Box variant="fullBleed">
          <Arc fill="primary_main" invert />
        </Box>
      </Sample>
      <Sample name="AnimatedArc">
        <Box variant="fullBleed">
          <AnimatedArc animatedProps={animatedProps} />
        </Box>
        <Button variant="text" onPress={() => progress.set(withTiming(1 - progress.get(), { duration: 500 }))}>
          Change the colour
        </Button>
      </Sample>
      <Sample name="VerticalArc">
        <Box flexDirection="row">
          <VerticalArc fill="#1343DE" />
          <VerticalArc fill="excitement" width={20} height={80} />
        </Box>
      </Sample>
    </Page>
  );
}
