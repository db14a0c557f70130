import { Group, LinearGradient, RadialGradient, RoundedRect, type SkPoint, vec } from '@shopify/react-native-skia';
import type { SharedValue } from 'react-native-reanimated';

interface Props {
  width: number;
  height: number;
  gradientCenter: Readonly<SharedValue<SkPoint>>;
}

/** Light on the card, which wanders while it turns. */
export function Glare({ width, height, gradientCenter }: Props) {
  const card = { x: 0, y: 0, width, height, r: 17 };
  return (
    <Group blendMode="overlay" opacity={0.85}>
      <RoundedRect {...card}>
        <LinearGradient
          start={vec(0, 0)}
          end={vec(width, height)}
          colors={['rgba(255, 255, 255, 0.15)', 'rgba(0, 0, 0, 0.12)', 'rgba(128, 128, 128, 0.1)']}
        />
      </RoundedRect>
      <RoundedRect {...card}>
        <RadialGradient
          c={gradientCenter}
          r={Math.max(width, height)}
          colors={['rgba(255, 255, 255, 0.6)', 'rgba(255, 255, 255, 0.35)', 'rgba(0, 0, 0, 0.1)']}
          positions={[0.1, 0.3, 0.95]}
        />
      </RoundedRect>
    </Group>
  );
}
