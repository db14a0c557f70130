import { router } from 'expo-router';
import { ScrollView } from 'react-native';

import { LEGAL_BASE_URL, WEB_BASE_URL } from '@/config';
import { Box } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { toRouteParam } from '@/links';
import { useTranslation } from '@/locales';

import { Menu, type MenuItem } from '../menu/Menu';
import { openWebPage } from '../menu/openWebPage';
import { useLegalRegion } from './useLegalRegion';

const openDocument = (address: string) =>
  router.push({ pathname: '/my-quorvex/pdfview/[route]', params: { route: toRouteParam(address) } });

export function LegalScreen() {
  const { t } = useTranslation();
  const { regionCode, cultureCode } = useLegalRegion();

  const webPage = (title: string, Icon: Icon, path: string): MenuItem => ({
    title,
    Icon,
    onPress: () => openWebPage(`${WEB_BASE_URL}/${regionCode}/${cultureCode}/${path}`, title),
  });
  const document = (title: string, Icon: Icon, path: string): MenuItem => ({
    title,
    Icon,
    onPress: () => openDocument(`${LEGAL_BASE_URL}/${path}`),
  });

  const disclosure = `l/legal/ad-disclosure.pdf?acceptLanguage=${encodeURIComponent(cultureCode)}`;
  const items = [
    webPage(t('Terms.TermsOfService'), Icons.CheckListIcon, 'terms-of-service'),
    webPage(t('Terms.PrivacyPolicy'), Icons.PadlockIcon, 'privacy-policy'),
    document(t('Terms.AdDisclosure'), Icons.IrisIcon, disclosure),
    webPage(t('Terms.CookiePolicy'), Icons.CookieIcon, 'cookie-policy'),
    ...(cultureCode === 'en-US' ? [document(t('Terms.CCPA'), Icons.FrameIcon, 'legal/ccpa_policy.pdf')] : []),
    webPage(t('Terms.Accessibility'), Icons.IrisTickedIcon, 'accessibility'),
  ];

  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" flex={1} paddingTop="s8" paddingBottom="s8" backgroundColor="background_default">
        <Menu items={items} />
      </Box>
    </ScrollView>
  );
}
