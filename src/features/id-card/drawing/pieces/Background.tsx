import {
  type AnimatedProp,
  Box,
  BoxShadow,
  type Color,
  Group,
  interpolateColors,
  rect,
  rrect,
} from '@shopify/react-native-skia';
import { useDerivedValue } from 'react-native-reanimated';

import type { CardShadow } from '../../motion/useCardGestures';
import { Artwork } from './Artwork';
import { COMMUNITY_PATH, OPPORTUNITY_PATH } from './artwork';

export const CARD_RADIUS = 16;

interface Props {
  width: number;
  height: number;
  /** Of the shapes, which are smaller on a narrow card. */
  scale: number;
  backgroundColor: AnimatedProp<Color>;
  accentColor: AnimatedProp<Color>;
  shadow: CardShadow;
}

/** The coloured face of the card, with its shapes and the shadow that it throws. */
export function Background({ width, height, scale, backgroundColor, accentColor, shadow }: Props) {
  const face = rrect(rect(0, 0, width, height), CARD_RADIUS, CARD_RADIUS);
  const shade = useDerivedValue<Color>(() => interpolateColors(shadow.opacity.value, [0, 1], ['#00000000', '#000000']));
  return (
    <>
      <Box box={face} color={backgroundColor}>
        <BoxShadow dx={shadow.offsetX} dy={shadow.offsetY} blur={shadow.blur} color={shade} />
      </Box>
      <Group clip={face}>
        <Group transform={[{ scale }, { translateX: -1 }, { translateY: -13 }, { scale: 1.6 }]}>
          <Artwork path={OPPORTUNITY_PATH} color={accentColor} />
        </Group>
        <Group
          transform={[
            { translateX: width },
            { translateY: height },
            { scale },
            { translateX: -85 },
            { translateY: -80 },
            { rotate: (-5 * Math.PI) / 180 },
            { scale: 1.7 },
          ]}
        >
          <Artwork path={COMMUNITY_PATH} color={accentColor} />
        </Group>
      </Group>
    </>
  );
}
