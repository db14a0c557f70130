import { useLocalSearchParams } from 'expo-router';

import { Box, Text } from '@/design-system';

import { BenefitContentInfo } from './BenefitContentInfo';
import { PlacementContentInfo } from './PlacementContentInfo';

/** Tells staff why a card is shown, and what stands behind it. */
export function ContentInfoModalScreen() {
  const context = useLocalSearchParams<'/content-info-modal'>();
  switch (context.contentType) {
    case 'benefit':
      return <BenefitContentInfo benefitId={context.contentId} context={context} />;
    case 'placement':
      return <PlacementContentInfo placementId={context.contentId} context={context} />;
    default:
      return (
        <Box flex={1} alignItems="center" justifyContent="center" padding="s6" gap="s2">
          <Text variant="headline">Unsupported</Text>
          <Text variant="body" textAlign="center">
            This type of content does not yet support diagnostics.
          </Text>
        </Box>
      );
  }
}
