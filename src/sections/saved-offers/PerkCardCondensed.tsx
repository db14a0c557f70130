import { Box, Button, IMAGE_SIZES, Image, Text, theme } from '@/design-system';

const TILE_RATIO = 176 / 70.5;

type PerkCardCondensedProps = { text?: string; imageUrl?: string; onPress: () => void; testID: string };

/** As wide as the column that it stands in. */
export function PerkCardCondensed({ text, imageUrl, onPress, testID }: PerkCardCondensedProps) {
  return (
    <Button testID={testID} onPress={onPress}>
      <Box
        flexDirection="row"
        alignItems="center"
        width="100%"
        borderRadius={8}
        overflow="hidden"
        backgroundColor="white"
        aspectRatio={TILE_RATIO}
        style={{ boxShadow: theme.elevations[2] }}
      >
        <Image
          source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.medium3x } : undefined}
          placeholder={{ preset: 'generic' }}
          contentFit="contain"
          accessibilityLabel={text}
          accessibilityHint="Saved offer image"
          accessibilityIgnoresInvertColors
          style={{ height: '100%', aspectRatio: 1 }}
        />
        <Box flex={1} paddingHorizontal="s2">
          <Text
            hyphenateText
            android_hyphenationFrequency="full"
            variant="body_medium"
            color="black"
            numberOfLines={2}
            ellipsizeMode="tail"
          >
            {text}
          </Text>
        </Box>
      </Box>
    </Button>
  );
}
