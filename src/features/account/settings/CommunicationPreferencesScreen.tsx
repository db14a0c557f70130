import { ScrollView } from 'react-native';

import { isChoiceTakenBack, usePostMemberEmailPreferences } from '@/data';
import { Box, Toggle, announce } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { useGetMemberAccount } from '@/member';
import { notificationService, track } from '@/reporting';

import { Menu, type MenuItem } from '../menu/Menu';

function EmailToggle({ label }: { label: string }) {
  const { data: account } = useGetMemberAccount();
  const { t } = useTranslation();
  const { mutateAsync } = usePostMemberEmailPreferences();

  async function change(emailOptIn: boolean) {
    try {
      await mutateAsync({ emailOptIn });
    } catch (error) {
      if (isChoiceTakenBack(error)) announce(t('ErrorTerms.SomethingWentWrong'));
      return;
    }
    if (!emailOptIn) return;
    void track('content interaction', {
      contentName: 'marketing opt-in',
      contentType: 'email',
      shoppable: 'non-shoppable',
      feedType: '',
      linkDestination: '',
      placement: '',
    });
  }

  return (
    <Toggle
      accessibilityLabel={label}
      value={account?.emailOptIn ?? false}
      disabled={!account}
      onValueChange={(emailOptIn) => void change(emailOptIn)}
    />
  );
}

/** The system asks once; after that only its own settings can change the answer. */
async function changePushes() {
  try {
    if (await notificationService.checkHasRequestedPermissions())
      await notificationService.openAppNotificationSettings();
    else await notificationService.requestPermissions();
  } catch (error) {
    Logger.error('CommunicationPreferences', 'The system settings did not open', error);
  }
}

export function CommunicationPreferencesScreen() {
  const { t } = useTranslation();
  const isSignedIn = useIsSignedIn();
  const email = t('AccountTerms.EmailSetting');
  const items: (MenuItem | false)[] = [
    isSignedIn && { title: email, Icon: Icons.EmailIcon, toggle: <EmailToggle label={email} /> },
    {
      title: t('AccountTerms.PushNotificationsSetting'),
      Icon: Icons.NotificationBellIcon,
      onPress: () => void changePushes(),
    },
  ];
  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" paddingVertical="s6">
        <Menu items={items.filter((item) => item !== false)} />
      </Box>
    </ScrollView>
  );
}
