import { Group } from '@shopify/react-native-skia';

import type { CardMotion } from '../motion/useCardGestures';
import { CardBack, type CardBackProps } from './CardBack';
import { CardFront, type CardFrontProps } from './front/CardFront';
import { Glare } from './pieces/Glare';
import type { AnimatedIdCardPalette } from './useAnimatedColorPalette';

export interface IdCardSceneProps
  extends Omit<CardFrontProps, 'palette' | 'shadow'>, Omit<CardBackProps, 'palette' | 'shadow' | 'badgeProps'> {
  palette: AnimatedIdCardPalette;
  motion: Pick<CardMotion, 'transform' | 'frontVisible' | 'backVisible' | 'gradientCenter' | 'cardShadow'>;
}

/** Both sides of the card with the light on them. Only the side that faces the member is seen. */
export function IdCardScene({ palette, motion, ...card }: IdCardSceneProps) {
  const { canvas, card: size } = card.layout;
  const { transform, frontVisible, backVisible, gradientCenter, cardShadow: shadow } = motion;
  return (
    <Group transform={[{ translateX: canvas.horizontalPadding }, { translateY: canvas.verticalPadding }]}>
      <Group transform={transform}>
        <Group opacity={frontVisible}>
          <CardFront {...card} palette={palette.front} shadow={shadow} />
        </Group>
        <Group opacity={backVisible}>
          <CardBack {...card} palette={palette.back} shadow={shadow} />
        </Group>
        <Glare width={size.width} height={size.height} gradientCenter={gradientCenter} />
      </Group>
    </Group>
  );
}
