import type { ImageProps } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Box, IMAGE_SIZES, Image, Tag, type TagProps, pressedBy, theme } from '@/design-system';
import { useTranslation } from '@/locales';

import { useDebugAdsBorder } from '../useDebugAdsBorder';
import { PromoCardFooter } from './PromoCardFooter';
import { type OnPromoPress, usePromoTap } from './usePromoTap';

export type PromoCardProps = {
  imageUrl?: string;
  /** Absent while it's loading, as the brand's name; empty when the picture says it all. */
  text?: string;
  partnerLogoUrl?: string;
  partnerName?: string;
  /** Both, or the card fills its parent, which then needs a height. */
  width?: number;
  height?: number;
  tag?: TagProps;
  /** Whether the content is marked as an advert, when it comes from the ad server. */
  debugAds?: boolean;
  onPress?: OnPromoPress;
  priority?: ImageProps['priority'];
  testID?: string;
};

/** In a browser a click follows each touch, and would press what the tap has opened here. */
function keepClickAway(event: GestureResponderEvent) {
  if (event.cancelable) event.preventDefault();
}

export function PromoCard({
  imageUrl,
  text,
  partnerLogoUrl,
  partnerName,
  width,
  height,
  tag,
  debugAds,
  onPress,
  priority,
  testID,
}: PromoCardProps) {
  const { t } = useTranslation();
  const border = useDebugAdsBorder(debugAds, 16);
  const isCardPressed = useSharedValue(false);
  const isLogoPressed = useSharedValue(false);
  const tap = usePromoTap({ type: 'card', onPress, isPressed: isCardPressed });
  // A touch on the logo begins one on the card too.
  const dimming = useAnimatedStyle(() => ({
    opacity: withTiming(isCardPressed.value && !isLogoPressed.value ? 0.8 : 1, { duration: 150 }),
  }));
  const isLoading = text === undefined && partnerName === undefined;
  const size = width && height ? { width, height } : { flexGrow: 1 };

  return (
    <GestureDetector gesture={tap} touchAction="manipulation">
      <Animated.View style={[size, dimming]} onTouchEnd={keepClickAway}>
        <Box testID={testID} position="relative" flexGrow={1} style={border}>
          <Box
            // The button ends here, as the logo is one of its own.
            accessible
            accessibilityRole="button"
            accessibilityLabel={isLoading ? t('AppTerms.Loading') : text || partnerName}
            {...pressedBy(() => onPress?.({ type: 'card' }))}
            flexGrow={1}
          >
            <Image
              source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.large3x } : undefined}
              placeholder={{ preset: 'generic' }}
              priority={priority}
              accessibilityLabel={partnerName}
              accessibilityHint="Large promo image"
              accessibilityIgnoresInvertColors
              style={{ borderRadius: 12, flex: 1 }}
            />
          </Box>
          {Boolean(text) && (
            <LinearGradient
              colors={['transparent', 'rgba(0,0,0,0.5)']}
              style={[StyleSheet.absoluteFill, { borderRadius: 12 }]}
            />
          )}
          {tag && (
            <Tag {...tag} containerStyle={{ position: 'absolute', top: 0, start: 0, padding: theme.spacing.s4 }} />
          )}
          {Boolean(partnerLogoUrl || text) && (
            <PromoCardFooter
              partnerLogoUrl={partnerLogoUrl}
              partnerName={partnerName}
              text={text}
              onPress={onPress}
              cardTap={tap}
              isLogoPressed={isLogoPressed}
            />
          )}
        </Box>
      </Animated.View>
    </GestureDetector>
  );
}
