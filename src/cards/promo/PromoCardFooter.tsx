import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { Box, IMAGE_SIZES, Image, Text, pressedBy, silent, useHasLargeLetters } from '@/design-system';

import { type OnPromoPress, usePromoTap } from './usePromoTap';

/** The headline is large already, and has no more room than the picture. */
const LARGEST_SCALE = 1.15;

const logoShape = { width: 62, height: 62, borderRadius: 12 };

type LogoProps = {
  logoUrl: string;
  partnerName?: string;
  onPress?: OnPromoPress;
  cardTap: TapGesture;
  isLogoPressed: SharedValue<boolean>;
};

function Logo({ logoUrl, partnerName, onPress, cardTap, isLogoPressed }: LogoProps) {
  const tap = usePromoTap({ type: 'partnerLogo', onPress, isPressed: isLogoPressed, outer: cardTap });
  const dimming = useAnimatedStyle(() => ({
    opacity: withTiming(isLogoPressed.value ? 0.8 : 1, { duration: 150 }),
  }));
  return (
    <GestureDetector gesture={tap} touchAction="manipulation">
      <Box
        accessible
        accessibilityRole="button"
        accessibilityLabel={partnerName}
        {...pressedBy(() => onPress?.({ type: 'partnerLogo' }))}
        overflow="hidden"
        backgroundColor="white"
        style={logoShape}
      >
        <Animated.View style={dimming}>
          <Image
            source={{ uri: logoUrl, width: IMAGE_SIZES.small3x }}
            placeholder={{ preset: 'white' }}
            contentFit="contain"
            accessibilityLabel={partnerName}
            accessibilityHint="Small partner logo"
            accessibilityIgnoresInvertColors
            style={logoShape}
          />
        </Animated.View>
      </Box>
    </GestureDetector>
  );
}

export type PromoCardFooterProps = Omit<LogoProps, 'logoUrl'> & { partnerLogoUrl?: string; text?: string };

export function PromoCardFooter({ partnerLogoUrl, text, ...logo }: PromoCardFooterProps) {
  const lines = useHasLargeLetters() ? 3 : 4;
  return (
    <Box position="absolute" bottom={0} start={0} end={0} padding="s4" gap="s4" pointerEvents="box-none">
      {Boolean(partnerLogoUrl) && <Logo logoUrl={partnerLogoUrl ?? ''} {...logo} />}
      {Boolean(text) && (
        <Text {...silent} variant="heavy" color="white" maxFontSizeMultiplier={LARGEST_SCALE} numberOfLines={lines}>
          {text}
        </Text>
      )}
    </Box>
  );
}
