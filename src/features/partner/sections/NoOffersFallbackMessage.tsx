import { Box, Text } from '@/design-system';
import { useTranslation } from '@/locales';

export function NoOffersFallbackMessage({ partnerName }: { partnerName: string }) {
  const { t } = useTranslation();
  return (
    <Box paddingHorizontal="s8" gap="s2">
      <Text variant="sub_title_medium" fontSize={20} lineHeight={28} color="slate_grey" textAlign="center">
        {t('PartnerPage.StayTunnedForNewPartnerOffers', { partnerName })}
      </Text>
      <Text variant="body_secondary" color="slate_grey" textAlign="center" paddingHorizontal="s4">
        {t('PartnerPage.SavePartnerForOffers', { partnerName })}
      </Text>
    </Box>
  );
}
