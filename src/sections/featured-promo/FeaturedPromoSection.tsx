import type { StyleProp, ViewStyle } from 'react-native';

import {
  Box,
  Button,
  IMAGE_SIZES,
  Image,
  SectionTitle,
  Text,
  useHasLargeLetters,
  useIsOnDarkBackground,
} from '@/design-system';

type FeaturedPromoProps = { title: string; text: string; imageUrl: string };

export type FeaturedPromoSectionProps = {
  sectionTitle: string;
  featuredItem: FeaturedPromoProps & { targetUrl: string };
};

const picture = { width: '100%', aspectRatio: 1, borderRadius: 12 } as const;

function FeaturedPromo({ title, text, imageUrl }: FeaturedPromoProps) {
  const color = useIsOnDarkBackground() ? 'white' : 'secondary';
  const hasLargeLetters = useHasLargeLetters();
  return (
    <Box testID="featured-promo" width="100%" flexDirection={hasLargeLetters ? 'column' : 'row'} style={{ gap: 16 }}>
      <Box flex={hasLargeLetters ? undefined : 240}>
        <Image
          testID="featured-promo-image"
          source={imageUrl ? { uri: imageUrl, width: IMAGE_SIZES.medium3x } : undefined}
          placeholder={{ preset: 'generic' }}
          accessibilityLabel={`Featured promo image for ${title}`}
          accessibilityHint="Featured promo image"
          accessibilityIgnoresInvertColors
          style={picture}
        />
      </Box>
      <Box flex={hasLargeLetters ? undefined : 172}>
        <Text testID="featured-promo-title" variant="headline" color={color}>
          {title}
        </Text>
        <Text testID="featured-promo-text" variant="body" color={color} lineHeight={18}>
          {text}
        </Text>
      </Box>
    </Box>
  );
}

type Props = FeaturedPromoSectionProps & { onPress: () => void; style?: StyleProp<ViewStyle> };

/** A picture beside a text. Campaign pages show it too. */
export function FeaturedPromoSection({ sectionTitle, featuredItem, onPress, style }: Props) {
  return (
    <Box gap="s4" paddingTop="s4" paddingBottom="s8" style={style}>
      <SectionTitle title={sectionTitle} />
      <Button onPress={onPress}>
        <FeaturedPromo {...featuredItem} />
      </Button>
    </Box>
  );
}
