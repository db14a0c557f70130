import { useEffect, useEffectEvent, useRef } from 'react';
import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Line, Svg } from 'react-native-svg';

import { Box, silent } from '@/design-system';

import { type BurstLine, burstLines } from './burst';
import { type HeartProps, HeartStatic } from './HeartStatic';

/** Reaches 10 beyond the heart's box on all sides. */
const CANVAS_SIZE = 44;

const AnimatedLine = Animated.createAnimatedComponent(Line);

type RayProps = { line: BurstLine; length: SharedValue<number>; opacity: SharedValue<number> };

function Ray({ line: { x, y, dx, dy }, length, opacity }: RayProps) {
  const animatedProps = useAnimatedProps(() => ({
    x2: x + dx * length.value,
    y2: y + dy * length.value,
    opacity: opacity.value,
  }));
  return (
    <AnimatedLine x1={x} y1={y} stroke="black" strokeWidth={1.5} strokeLinecap="round" animatedProps={animatedProps} />
  );
}

/** A heart that bursts when its item becomes saved, but not for one that already is when it comes up. */
export function HeartAnimated(props: HeartProps) {
  const length = useSharedValue(0);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(1);
  const scaling = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  const burst = useEffectEvent(() => {
    length.set(0);
    length.set(withSequence(withTiming(1, { duration: 400 }), withDelay(100, withTiming(0, { duration: 0 }))));
    opacity.set(withSequence(withTiming(1), withTiming(0, { duration: 500 })));
    scale.set(
      withSequence(
        withTiming(1.2, { duration: 400 }),
        withTiming(0.9, { duration: 200 }),
        withTiming(1, { duration: 100 }),
      ),
    );
  });

  const { isSaved } = props;
  const wasSaved = useRef(isSaved);
  useEffect(() => {
    if (isSaved && !wasSaved.current) burst();
    wasSaved.current = isSaved;
  }, [isSaved]);

  return (
    <>
      <Box position="absolute" top={-10} start={-10} pointerEvents="none">
        <Svg {...silent} width={CANVAS_SIZE} height={CANVAS_SIZE} viewBox="0 0 40 40">
          {burstLines.map((line) => (
            <Ray key={`${line.x},${line.y}`} line={line} length={length} opacity={opacity} />
          ))}
        </Svg>
      </Box>
      <Animated.View style={scaling}>
        <HeartStatic {...props} />
      </Animated.View>
    </>
  );
}
