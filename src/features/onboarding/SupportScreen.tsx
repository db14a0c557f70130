import { WEB_BASE_URL } from '@/config';
import { useTranslation } from '@/locales';
import { WebView } from '@/navigation';

export function SupportScreen() {
  const { t } = useTranslation();
  return <WebView uri={`${WEB_BASE_URL}/support`} title={t('AccountTerms.AccountHelpTabButton')} showNavigation />;
}
