import { type Color, interpolateColors } from '@shopify/react-native-skia';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated';

import type { IdCardSwatch } from '../colours/swatches';

const COLOR_TRANSITION_DURATION_MS = 300;

/** Fades from each colour to the next. A new one under way starts from where the last fade was heading. */
function useAnimatedColorValue(color: string) {
  const progress = useSharedValue(1);
  const lastColorValue = useSharedValue(color);
  const to = useSharedValue(color);
  const shown = useRef(color);

  const fade = useEffectEvent(() => {
    lastColorValue.set(shown.current);
    to.set(color);
    progress.set(0);
    progress.set(withTiming(1, { duration: COLOR_TRANSITION_DURATION_MS, easing: Easing.inOut(Easing.quad) }));
    shown.current = color;
  });
  useEffect(() => {
    if (color !== shown.current) fade();
  }, [color]);

  return useDerivedValue<Color>(() => interpolateColors(progress.value, [0, 1], [lastColorValue.value, to.value]));
}

/** The card's colours as the canvas draws with them, so that a change needs no new drawing. */
export function useAnimatedColorPalette({ front, back }: IdCardSwatch) {
  return {
    front: {
      backgroundColor: useAnimatedColorValue(front.background),
      accentColor: useAnimatedColorValue(front.accent),
      logoColor: useAnimatedColorValue(front.logo),
      primaryTextColor: useAnimatedColorValue(front.primaryText),
      accentTextColor: useAnimatedColorValue(front.accentText),
    },
    back: {
      backgroundColor: useAnimatedColorValue(back.background),
      accentColor: useAnimatedColorValue(back.accent),
      logoColor: useAnimatedColorValue(back.logo),
      codeColor: useAnimatedColorValue(back.code),
      badge: {
        backgroundColor: useAnimatedColorValue(back.badge.background),
        foregroundColor: useAnimatedColorValue(back.badge.foreground),
      },
      primaryTextColor: useAnimatedColorValue(back.primaryText),
    },
  };
}

export type AnimatedIdCardPalette = ReturnType<typeof useAnimatedColorPalette>;
