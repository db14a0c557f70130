import { Box, Button, Text } from '@/design-system';
import { useTranslation } from '@/locales';
import { goBackOrHome } from '@/navigation';

export function NoOffers() {
  const { t } = useTranslation();
  return (
    <Box
      alignItems="center"
      paddingVertical="s8"
      paddingHorizontal="s4"
      margin="s4"
      borderRadius={16}
      backgroundColor="white"
    >
      <Text variant="headline" textAlign="center" marginBottom="s8">
        {t('PerkTerms.NoOffersAvailable')}
      </Text>
      <Text textAlign="center" marginBottom="s4">
        {t('PerkTerms.CheckBackSoon')}
      </Text>
      <Button variant="secondary_filled" paddingHorizontal="s8" onPress={goBackOrHome}>
        {t('ActionTerms.Back')}
      </Button>
    </Box>
  );
}
