import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import type { JourneyScreen } from '../document/journeyDocument';
import { stepperPlace } from '../document/steps';

const DOT_SIZE = 10;
const BASE_COLOR = '#5FAA73';
const ACTIVE_COLOR = '#fff';
const DURATION_MS = 200;

const moveTo = (progress: number) => withTiming(progress, { duration: DURATION_MS, easing: Easing.linear });

interface DotProps {
  index: number;
  count: number;
  progress: SharedValue<number>;
}

function Dot({ index, count, progress }: DotProps) {
  const filling = useAnimatedStyle(() => {
    const reached = progress.value * (count - 1);
    return { width: index === 0 ? DOT_SIZE : interpolate(reached, [index - 1, index], [0, DOT_SIZE], 'clamp') };
  });
  return (
    <View style={styles.dot}>
      <Animated.View style={[styles.filling, filling]} />
    </View>
  );
}

interface Props {
  steps: JourneyScreen[];
  /** The step shown, from 0. */
  number: number;
}

/** How far the member is. Forward the line runs ahead and then fills the dot, backward it's the other way round. */
export function Stepper({ steps, number }: Props) {
  const { count, current, progress } = stepperPlace(steps, number);
  const line = useSharedValue(0);
  const dots = useSharedValue(0);
  const shown = useRef(0);

  const move = useEffectEvent(() => {
    const [first, second] = current > shown.current ? [line, dots] : [dots, line];
    first.set(moveTo(progress));
    second.set(withDelay(DURATION_MS, moveTo(progress)));
    shown.current = current;
  });
  useEffect(() => move(), [current, count]);

  const lineStyle = useAnimatedStyle(() => ({ width: `${100 * line.value}%` }));
  return (
    <View style={styles.stepper}>
      <View style={styles.track}>
        <Animated.View style={[styles.line, lineStyle]} />
      </View>
      <View testID="stepper" style={styles.dots}>
        {Array.from({ length: count }, (_, index) => (
          <Dot key={index} index={index} count={count} progress={dots} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { width: 88, height: DOT_SIZE, justifyContent: 'center' },
  track: { height: 4, backgroundColor: BASE_COLOR },
  line: { height: 4, backgroundColor: ACTIVE_COLOR },
  dots: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: 5, overflow: 'hidden', backgroundColor: BASE_COLOR },
  filling: { height: DOT_SIZE, backgroundColor: ACTIVE_COLOR },
});
