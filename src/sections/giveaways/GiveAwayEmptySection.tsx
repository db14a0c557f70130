import { Box, Text } from '@/design-system';
import { useTranslation } from '@/locales';

export function GiveAwayEmptySection() {
  const { t } = useTranslation();
  return (
    <Box padding="s4" borderRadius={8} backgroundColor="background_secondary">
      <Text variant="body">{t('AppTerms.GiveawayNonActive')}</Text>
    </Box>
  );
}
