import { Box, Button, Card, IMAGE_SIZES, Image, Text, useFontScale } from '@/design-system';

/** Grows with the member's letters. */
export function useTileSize() {
  const fontScale = useFontScale();
  return { width: 138 * fontScale, height: 218 * fontScale };
}

interface Props {
  brandName?: string;
  /** The benefit's name. */
  text?: string;
  imageUrl?: string;
  onPress: () => void;
}

export function SimilarBrandCard({ brandName, text, imageUrl, onPress }: Props) {
  return (
    <Button
      testID="similar-brand-card"
      accessibilityLabel={`Similar brand card for ${brandName ?? ''}`}
      accessibilityHint="Similar brand card"
      onPress={onPress}
    >
      <Card {...useTileSize()}>
        <Box padding="s2">
          <Image
            source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.small3x } : undefined}
            contentFit="contain"
            style={{ width: '100%', aspectRatio: 1, borderRadius: 4 }}
          />
        </Box>
        <Card.Content paddingTop="s0">
          <Text
            variant="body_medium"
            color="secondary"
            fontSize={12}
            numberOfLines={1}
            hyphenateText
            android_hyphenationFrequency="full"
          >
            {brandName}
          </Text>
          <Box flex={1} justifyContent="center" style={{ paddingEnd: 26 }}>
            <Text
              variant="body_medium"
              color="black"
              numberOfLines={2}
              hyphenateText
              android_hyphenationFrequency="full"
            >
              {text}
            </Text>
          </Box>
        </Card.Content>
      </Card>
    </Button>
  );
}
