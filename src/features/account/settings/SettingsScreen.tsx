import { router } from 'expo-router';
import { ScrollView } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { Box } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { collectConsent, track } from '@/reporting';

import { Menu, type MenuItem } from '../menu/Menu';
import { openWebPage } from '../menu/openWebPage';
import { RegionSwitcher } from './RegionSwitcher';

export function SettingsScreen() {
  const { t } = useTranslation();
  const isSignedIn = useIsSignedIn();

  const memberPage = (title: string, Icon: MenuItem['Icon'], path: string, afterwards?: () => void) =>
    isSignedIn && {
      title,
      Icon,
      onPress() {
        openWebPage(`${WEB_BASE_URL}/${path}`, title, { showNavigation: path.startsWith('support/') });
        afterwards?.();
      },
    };
  const reportAdverts = () =>
    void track('content interaction', {
      contentName: 'marketing opt-in flow started',
      contentType: 'email',
      feedType: '',
      linkDestination: '',
      placement: '',
      shoppable: 'non-shoppable',
    });
  const reportDeletion = () => void track('Account Deletion Flow Started', {});

  const items: (MenuItem | false)[] = [
    {
      title: t('AccountTerms.AccountCommunicationPreferencesTabButton'),
      Icon: Icons.MegaphoneIcon,
      onPress: () => router.push('/my-quorvex/settings/communication-preferences'),
    },
    memberPage(t('AccountTerms.AccountSettings_ConnectedApps'), Icons.QuorvexIcon, 'account/oauth/manage-grants'),
    memberPage(
      t('AccountTerms.ProgrammaticAdsSetting'),
      Icons.IrisIcon,
      'account/settings/notifications',
      reportAdverts,
    ),
    {
      title: t('AppTerms.ClearCacheHeading'),
      Icon: Icons.BrushIcon,
      onPress: () => router.push('/my-quorvex/settings/cache'),
    },
    { title: t('Terms.PrivacySettings'), Icon: Icons.PadlockIcon, onPress: () => void collectConsent() },
    memberPage(
      t('AccountTerms.Delete_Title'),
      Icons.ExclamationIcon,
      'support/my-account/delete-account',
      reportDeletion,
    ),
  ];

  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" flex={1} paddingTop="s6" backgroundColor="background_default">
        <Menu items={items.filter((item) => item !== false)} />
      </Box>
      {!isSignedIn && (
        <Box variant="constrainMaxWidth" marginTop="s4" marginBottom="s8">
          <RegionSwitcher />
        </Box>
      )}
    </ScrollView>
  );
}
