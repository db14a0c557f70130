import { Box } from '@/design-system';
import { useTranslation } from '@/locales';

/** Stands where a card's texts will be. */
export function LoadingLines() {
  const { t } = useTranslation();
  return (
    <Box
      gap="s2"
      paddingVertical="s1"
      testID="loading-lines"
      role="progressbar"
      accessibilityLabel={t('AppTerms.Loading')}
    >
      <Box height={12} width="50%" borderRadius={4} backgroundColor="background_light" />
      <Box height={12} width="85%" borderRadius={4} backgroundColor="background_light" />
    </Box>
  );
}
