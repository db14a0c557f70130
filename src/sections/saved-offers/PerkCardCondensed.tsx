import { useLines } from '@/cards';
import { Box, Button, IMAGE_SIZES, Image, Text, theme, useFontScale } from '@/design-system';
import { useTranslation } from '@/locales';

/** At the usual size of letters. */
const TILE_HEIGHT = 70;

type PerkCardCondensedProps = { text?: string; imageUrl?: string; onPress: () => void; testID: string };

/** As wide as the column that it stands in. */
export function PerkCardCondensed({ text, imageUrl, onPress, testID }: PerkCardCondensedProps) {
  const { t } = useTranslation();
  const fontScale = useFontScale();
  const lines = useLines();
  return (
    <Button testID={testID} accessibilityLabel={text ? undefined : t('AppTerms.Loading')} onPress={onPress}>
      <Box
        flexDirection="row"
        alignItems="center"
        width="100%"
        borderRadius={8}
        overflow="hidden"
        backgroundColor="white"
        minHeight={TILE_HEIGHT * fontScale}
        style={{ boxShadow: theme.elevations[2] }}
      >
        <Image
          source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.medium3x } : undefined}
          placeholder={{ preset: 'generic' }}
          contentFit="contain"
          accessibilityLabel={text}
          accessibilityHint="Saved offer image"
          accessibilityIgnoresInvertColors
          style={{ width: '40%', maxWidth: TILE_HEIGHT, aspectRatio: 1 }}
        />
        <Box flex={1} paddingHorizontal="s2">
          <Text
            hyphenateText
            android_hyphenationFrequency="full"
            variant="body_medium"
            color="black"
            numberOfLines={lines(2)}
            ellipsizeMode="tail"
          >
            {text}
          </Text>
        </Box>
      </Box>
    </Button>
  );
}
