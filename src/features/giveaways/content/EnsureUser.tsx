import { router } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { Button, LoadingCircle, Text, UnreachableNotice, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { checkAccount, useAuth, useMemberStatus } from '@/member';

const InsteadButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button variant="primary" flexDirection="row" justifyContent="center" gap="s2" onPress={onPress}>
    <Icons.ProfileIcon color={theme.colors.white} width={24} height={24} />
    <Text variant="body_semibold" color="white">
      {label}
    </Text>
  </Button>
);

type Props = PropsWithChildren<{ authenticated?: boolean; verified?: boolean }>;

/** Puts the way to sign in or to verify in the place of what only members or verified members may do. */
export function EnsureUser({ authenticated = false, verified = false, children }: Props) {
  const { t } = useTranslation();
  const { login } = useAuth();
  const status = useMemberStatus();
  if (authenticated && status === 'visitor') {
    return <InsteadButton label={t('ActionTerms.JoinNow')} onPress={() => login()} />;
  }
  if (!verified || status === 'verified') return children;
  switch (status) {
    case 'waiting':
      return <LoadingCircle />;
    case 'failed':
      return <UnreachableNotice onRetry={checkAccount} />;
    default:
      return (
        <InsteadButton
          label={t('Terms.VerifyYourAccount')}
          onPress={() => router.push({ pathname: '/verify', params: { action: 'verify' } })}
        />
      );
  }
}
