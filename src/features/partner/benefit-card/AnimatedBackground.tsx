import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { Box, theme, useIsMirrored } from '@/design-system';

const { electric_blue_500: blue, brand_spring_green: green } = theme.colors;

/** Moves by itself, so that the staff of a shop can tell a code on the screen from a picture of one. */
export function AnimatedBackground() {
  // The strip begins where texts do, and is twice as long as its frame.
  const end = useIsMirrored() ? 50 : -50;
  const shift = useSharedValue(0);
  useEffect(() => shift.set(withRepeat(withTiming(end, { duration: 4000, easing: Easing.linear }), -1)), [shift, end]);
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: `${shift.value}%` }] }));
  return (
    <Box width="100%" height={theme.spacing.s4} overflow="hidden">
      <Animated.View style={[{ width: '200%', height: '100%' }, moving]}>
        <LinearGradient
          colors={[blue, green, blue, green, blue]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ flex: 1 }}
        />
      </Animated.View>
    </Box>
  );
}
