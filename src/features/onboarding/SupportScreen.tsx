import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { useTranslation } from '@/locales';
import { WebView } from '@/navigation';

export function SupportScreen() {
  const { t } = useTranslation();
  return (
    <WebView
      uri={`${WEB_BASE_URL}/support`}
      title={t('AccountTerms.AccountHelpTabButton')}
      showNavigation
      // A push from here would open a second set of main screens.
      onRoute={(route) => router.dismissTo(route)}
    />
  );
}
