import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { theme } from '@/design-system';

import { BENEFIT_CARD_ANIMATION_DURATION_MS } from './AnimatedContainer';

const SHORT = { fontSize: 18, lineHeight: 26 };
const LONG = { fontSize: 14, lineHeight: 22 };

const easing = Easing.bezier(0.25, 0.1, 0.25, 1);

interface Props {
  title: string;
  isExpanded: boolean;
  numberOfLinesWhenCollapsed: number;
}

/** A title that needs three lines or more is written smaller while its card is open. */
export function AnimatedBenefitCardTitle({ title, isExpanded, numberOfLinesWhenCollapsed }: Props) {
  const { fontScale } = useWindowDimensions();
  const [isLong, setIsLong] = useState(false);
  const { lineHeight, fontSize } = isLong ? LONG : SHORT;
  const target = isExpanded ? fontSize : SHORT.fontSize;
  const resizing = useAnimatedStyle(() => ({
    fontSize: withTiming(target, { duration: BENEFIT_CARD_ANIMATION_DURATION_MS, easing }),
  }));

  function countLines({ nativeEvent }: LayoutChangeEvent) {
    if (Math.round(nativeEvent.layout.height / (lineHeight * fontScale)) >= 3) setIsLong(true);
  }

  return (
    <Animated.Text
      numberOfLines={isExpanded ? undefined : numberOfLinesWhenCollapsed}
      onLayout={countLines}
      style={[
        { fontFamily: theme.textVariants.headline.fontFamily, color: theme.colors.primary_text, lineHeight },
        resizing,
      ]}
    >
      {title}
    </Animated.Text>
  );
}
