import { useEffect, useState } from 'react';

import { Button, Text } from '@/design-system';
import { useMemberScopedModalStore } from '@/member';
import { Firebase, notificationService, useNotificationOptInPrompt } from '@/reporting';

import { handleCopy } from '../handleCopy';
import { DebugItem, DebugTitle } from '../pieces';

const Token = ({ label, token }: { label: string; token?: string }) => (
  <Button paddingVertical="s1" onPress={() => handleCopy(token, `${label} copied to clipboard`)}>
    <Text variant="body">{label}</Text>
    <Text variant="body_secondary" numberOfLines={4}>
      {token || '-'}
    </Text>
  </Button>
);

/** Why the app asks for pushes or doesn't, and where to send one for a test. */
export function NotificationsSection() {
  const { shouldShowNotificationOptInPrompt } = useNotificationOptInPrompt();
  const lastShownAt = useMemberScopedModalStore((state) => state.lastOpenedAt['notification-opt-in']);
  const [isGranted, setIsGranted] = useState(false);
  const [hasRequested, setHasRequested] = useState(false);
  const [isPromptDue, setIsPromptDue] = useState(false);
  const [token, setToken] = useState<string>();

  useEffect(() => {
    void Firebase.getFCMToken().then(setToken);
    void shouldShowNotificationOptInPrompt().then(setIsPromptDue);
    void notificationService.checkHasRequestedPermissions().then(setHasRequested);
    void notificationService
      .getNotificationPermissionStatus()
      .then((permission) => setIsGranted(permission?.granted ?? false));
  }, [shouldShowNotificationOptInPrompt]);

  return (
    <>
      <DebugTitle>Notifications</DebugTitle>
      <DebugItem label="Has permissions" value={isGranted} />
      <DebugItem label="Has requested permissions" value={hasRequested} />
      <DebugItem label="Should show opt-in prompt" value={isPromptDue} />
      <DebugItem label="Opt-in prompt last shown at" value={lastShownAt && new Date(lastShownAt).toLocaleString()} />
      <DebugItem label="Should ask for permissions at end of onboarding" value={!hasRequested} />
      {/* On this system one service carries the pushes, so both are the same. */}
      <Token label="Platform token" token={token} />
      <Token label="FCM token" token={token} />
    </>
  );
}
