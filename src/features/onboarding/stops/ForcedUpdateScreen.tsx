import { APP_STORE_BASE_URL, applicationId } from '@/config';
import { Button, CentredPage, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { openOutside } from '@/links';
import { useTranslation } from '@/locales';

const openStorePage = () => openOutside(`${APP_STORE_BASE_URL}/details?id=${applicationId}`);

/** Stops versions that no longer work with the services. */
export function ForcedUpdateScreen() {
  const { t } = useTranslation();
  return (
    <CentredPage alignItems="center" gap="s6" padding="s8" backgroundColor="background_default">
      <Icons.QuorvexRoundLogo color={theme.colors.success} width={72} height={72} />
      <Text variant="headline" textAlign="center">
        {t('ContentTerms.ForceUpdateScreenText')}
      </Text>
      <Button variant="primary" alignSelf="stretch" onPress={openStorePage}>
        {t('ContentTerms.ForceUpdateScreenCTA')}
      </Button>
    </CentredPage>
  );
}
