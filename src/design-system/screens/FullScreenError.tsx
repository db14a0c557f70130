import type { StyleProp, ViewStyle } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { openOutside } from '@/links';
import { useTranslation } from '@/locales';
import { updates } from '@/platform/updates';

import { useAnnouncement } from '../access';
import { Button } from '../controls';
import { Text } from '../text';
import { CentredPage } from './CentredPage';

/** When it fails, the page stays as it is. */
const reload = () => void updates.reload().catch(() => undefined);
const openSupport = () => openOutside(`${WEB_BASE_URL}/support`);

export function FullScreenError({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const title = t('AppTerms.GoneWrongRefresh');
  useAnnouncement(title);
  return (
    <CentredPage alignItems="center" gap="s4" padding="s6" style={style}>
      <Text variant="body_large_semibold" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
      <Text variant="body_medium" textAlign="center">
        {t('ErrorTerms.FullPageErrorCopy')}
      </Text>
      <Button variant="secondary_filled" paddingHorizontal="s8" marginVertical="s2" onPress={reload}>
        {t('ErrorTerms.Refresh')}
      </Button>
      <Text variant="body_medium" textAlign="center">
        {t('AccountTerms.IfContinualProblemsContactSupport')}
      </Text>
      <Button variant="text" onPress={openSupport}>
        <Text variant="button_medium" textDecorationLine="underline">
          {t('ActionTerms.ContactUs')}
        </Text>
      </Button>
    </CentredPage>
  );
}
