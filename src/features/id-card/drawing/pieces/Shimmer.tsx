import { LinearGradient, RoundedRect, vec } from '@shopify/react-native-skia';
import { useEffect } from 'react';
import { cancelAnimation, useDerivedValue, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

const COLORS = ['#EBEBEB', '#D1D1D1', '#EBEBEB'];

interface Props {
  x: number;
  y: number;
  width: number;
  height: number;
  r: number;
  /** At other times it rests: each step has the whole canvas drawn anew, even while nobody sees the place. */
  isMoving: boolean;
  duration?: number;
}

/** A grey place for something on its way, with light that passes over it. */
export function Shimmer({ isMoving, duration = 1500, ...place }: Props) {
  const { width, height } = place;
  const progress = useSharedValue(0);
  useEffect(() => {
    if (!isMoving) return undefined;
    progress.set(0);
    progress.set(withRepeat(withTiming(1, { duration }), -1));
    return () => cancelAnimation(progress);
  }, [duration, isMoving, progress]);
  const start = useDerivedValue(() => vec(2 * width * progress.value - width, 0));
  const end = useDerivedValue(() => vec(2 * width * progress.value, height));
  return (
    <RoundedRect {...place}>
      <LinearGradient start={start} end={end} colors={COLORS} positions={[0.3, 0.5, 0.7]} />
    </RoundedRect>
  );
}
