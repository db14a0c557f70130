import { View, useWindowDimensions } from 'react-native';

import { Box, Image, Text, theme } from '@/design-system';

import type { AccessCode } from '../access/accessView';
import { AnimatedBackground } from './AnimatedBackground';

/** A code for the till, between two bands. */
export function CodeToShow({ type, value }: AccessCode) {
  const { width } = useWindowDimensions();
  return (
    <Box>
      <AnimatedBackground />
      <Box alignItems="center" paddingVertical="s4" backgroundColor="white">
        {type === 'text' ? (
          <Text testID="benefit-code" variant="headline" fontSize={32} lineHeight={34} textAlign="center">
            {value.toUpperCase()}
          </Text>
        ) : (
          // With inverted colours a till couldn't read it.
          <View testID="benefit-action-image" accessibilityIgnoresInvertColors>
            <Image
              source={{ uri: value }}
              contentFit="contain"
              style={{ width: width - theme.spacing.s8, maxWidth: '100%', height: 126 }}
            />
          </View>
        )}
      </Box>
      <AnimatedBackground />
    </Box>
  );
}
