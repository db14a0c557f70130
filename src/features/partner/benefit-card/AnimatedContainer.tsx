import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Height of a closed card, and side of its picture. */
export const BENEFIT_CARD_HEIGHT = 128;
export const BENEFIT_CARD_ANIMATION_DURATION_MS = 300;

type Props = PropsWithChildren<{ isExpanded: boolean; style?: StyleProp<ViewStyle>; testID?: string }>;

/** Opens to the height of its content, which is drawn and measured while it's closed too. */
export function AnimatedContainer({ isExpanded, style, testID, children }: Props) {
  const contentHeight = useSharedValue(BENEFIT_CARD_HEIGHT);
  const opening = useAnimatedStyle(() => ({
    height: withTiming(isExpanded ? Math.max(BENEFIT_CARD_HEIGHT, contentHeight.value) : BENEFIT_CARD_HEIGHT, {
      duration: BENEFIT_CARD_ANIMATION_DURATION_MS,
    }),
  }));
  return (
    <Animated.View testID={testID} style={[style, { overflow: 'hidden' }, opening]}>
      <View onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}
