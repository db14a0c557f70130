import { useTranslation } from '@/locales';

import { Button } from '../controls';
import { Text } from '../text';
import { Box } from '../theme';

/** For a start in a dead spot with nothing kept from an earlier one. */
export function UnreachableNotice({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Box alignItems="center" gap="s2" paddingHorizontal="s6" paddingVertical="s13" accessibilityLiveRegion="polite">
      <Text variant="headline" textAlign="center">
        {t('ErrorTerms.SmallProblem')}
      </Text>
      <Text variant="body" textAlign="center">
        {t('ErrorTerms.RetryCopy')}
      </Text>
      <Button variant="secondary_filled" paddingHorizontal="s8" marginTop="s4" onPress={onRetry}>
        {t('ActionTerms.TryAgain')}
      </Button>
    </Box>
  );
}
