import { Box, IMAGE_SIZES, Image, OnBackground } from '@/design-system';

import { Subtitle } from './Subtitle';

interface Props {
  title: string;
  subtitle?: string;
  imageUrl?: string;
  /** Of the first section, which the subtitle belongs to. */
  backgroundColor?: string;
}

export const CampaignScreenHeader = ({ title, subtitle, imageUrl, backgroundColor }: Props) => (
  <Box>
    {imageUrl && (
      <Image
        source={{ uri: imageUrl, width: IMAGE_SIZES.large3x }}
        placeholder={{ preset: 'generic' }}
        accessibilityHint="Header image"
        accessibilityLabel={title}
        accessibilityIgnoresInvertColors
        style={{ width: '100%', aspectRatio: 12 / 3 }}
      />
    )}
    {subtitle && (
      <Box style={{ backgroundColor }}>
        <Box variant="constrainMaxWidth" paddingTop="s6">
          <OnBackground color={backgroundColor}>
            <Subtitle>{subtitle}</Subtitle>
          </OnBackground>
        </Box>
      </Box>
    )}
  </Box>
);
