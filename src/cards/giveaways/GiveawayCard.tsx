import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement } from 'react';

import { Box, Button, IMAGE_SIZES, Image, Text, theme, useFontScale } from '@/design-system';
import { useTranslation } from '@/locales';

import { useLines } from '../useLines';

const CARD_WIDTH = 175;
const CARD_HEIGHT = 260;
const TITLE_LINES = 3;

const { colors, elevations, spacing, textVariants } = theme;

export type GiveawayCardProps = {
  title?: string;
  imageUrl?: string;
  partnerLogoUrl?: string;
  tag?: ReactElement;
  width?: number;
  onPress?: () => void;
  testID?: string;
};

export function GiveawayCard({
  title,
  imageUrl,
  partnerLogoUrl,
  tag,
  width = CARD_WIDTH,
  onPress,
  testID,
}: GiveawayCardProps) {
  const { t } = useTranslation();
  const lines = useLines();
  const titleHeight = TITLE_LINES * textVariants.body_medium.lineHeight;
  const frame = {
    flexGrow: 1,
    minHeight: (width * CARD_HEIGHT) / CARD_WIDTH + titleHeight * (useFontScale() - 1),
    padding: spacing.s1,
    borderRadius: 12,
  };
  return (
    <Button
      testID={testID}
      accessibilityLabel={title ? undefined : t('AppTerms.Loading')}
      onPress={onPress}
      width={width}
      flexGrow={1}
      borderRadius={frame.borderRadius}
    >
      <LinearGradient colors={[colors.brand_acid_green, colors.brand_spring_green]} style={frame}>
        <Image
          source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.medium3x } : undefined}
          placeholder={{ preset: 'generic' }}
          style={{ width: '100%', aspectRatio: 70 / 67, borderRadius: 8 }}
        />
        <Box position="absolute" top={spacing.s2} start={spacing.s2} end={spacing.s2} flexDirection="row">
          {tag}
        </Box>
        <Box
          width={54}
          height={54}
          marginTop="-s10"
          marginEnd="s1"
          alignSelf="flex-end"
          borderRadius={8}
          overflow="hidden"
          backgroundColor="white"
          style={{ boxShadow: elevations[1] }}
        >
          <Image
            source={partnerLogoUrl ? { uri: partnerLogoUrl, width: IMAGE_SIZES.small3x } : undefined}
            placeholder={{ preset: 'white' }}
            contentFit="contain"
            style={{ width: '100%', height: '100%' }}
          />
        </Box>
        <Text variant="body_medium" numberOfLines={lines(TITLE_LINES)} marginTop="s1" paddingHorizontal="s1">
          {title}
        </Text>
      </LinearGradient>
    </Button>
  );
}
