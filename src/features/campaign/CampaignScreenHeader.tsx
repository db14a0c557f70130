import { Box, IMAGE_SIZES, Image, Text, isColorLight } from '@/design-system';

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
          <Text color={isColorLight(backgroundColor) === false ? 'white' : 'primary_text'}>{subtitle}</Text>
        </Box>
      </Box>
    )}
  </Box>
);
