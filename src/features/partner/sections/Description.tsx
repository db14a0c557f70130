import { Box, IMAGE_SIZES, Image, Text } from '@/design-system';
import { useTranslation } from '@/locales';

import { ReadMoreReadLess } from './ReadMoreReadLess';

interface Props {
  displayName?: string;
  description?: string;
  partnerLogoUrl?: string;
  onExpanded: () => void;
}

export function Description({ displayName, description, partnerLogoUrl, onExpanded }: Props) {
  const { t } = useTranslation();
  if (!description || !displayName) return null;
  return (
    <Box padding="s4" gap="s2" borderRadius={8} backgroundColor="background_secondary">
      <Box flexDirection="row" alignItems="center" gap="s2">
        <Box width={32} height={32} borderRadius={8} overflow="hidden" backgroundColor="white">
          <Image
            source={partnerLogoUrl ? { uri: partnerLogoUrl, width: IMAGE_SIZES.small3x } : undefined}
            placeholder={{ preset: 'white' }}
            contentFit="contain"
            style={{ width: '100%', height: '100%' }}
          />
        </Box>
        <Text variant="sub_title_medium" flex={1} accessibilityRole="header">
          {t('SANTerms.AboutPartner', { partner: displayName })}
        </Text>
      </Box>
      <Box overflow="hidden">
        <ReadMoreReadLess onExpanded={onExpanded}>{description}</ReadMoreReadLess>
      </Box>
    </Box>
  );
}
