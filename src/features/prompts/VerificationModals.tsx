import { router } from 'expo-router';
import { useEffect } from 'react';

import { type VerificationAction, toRouteParam } from '@/links';
import { useTranslation } from '@/locales';
import { useMemberScopedModalStore } from '@/member';
import { track } from '@/reporting';

import { CallToActionPrompt } from './CallToActionPrompt';

const WORDINGS = {
  verify: {
    title: 'MemberGamesTerms.VerifyHeaderText',
    body: 'MemberGamesTerms.VerifyBodyText',
    label: 'MemberGamesTerms.VerifyCTAButtonText',
  },
  reverify: {
    title: 'MemberGamesTerms.ReverifyHeaderText',
    body: 'MemberGamesTerms.ReverifyBodyText',
    label: 'MemberGamesTerms.ReverifyCTAButtonText',
  },
} as const;

function VerificationPrompt({ action }: { action: Extract<VerificationAction, 'verify' | 'reverify'> }) {
  const { t } = useTranslation();
  const { title, body, label } = WORDINGS[action];
  const placement = `${action}-popup`;

  useEffect(() => {
    void track('content impression', { contentName: action, contentType: 'message', placement });
  }, [action, placement]);

  function verify() {
    void track('content interaction', { contentName: action, contentType: 'button', placement, linkDestination: '' });
    const { returnHref, closeModal } = useMemberScopedModalStore.getState();
    const wayBack = returnHref ? toRouteParam(returnHref) : undefined;
    router.push({ pathname: '/verify', params: { action, returnHref: wayBack } });
    closeModal();
  }

  return (
    <CallToActionPrompt
      testID={`${action}-modal`}
      title={t(title)}
      body={t(body)}
      button={{ testID: `${action}-button`, label: t(label), variant: 'secondary_filled', onPress: verify }}
    />
  );
}

export const VerifyModal = () => <VerificationPrompt action="verify" />;

export const ReverifyModal = () => <VerificationPrompt action="reverify" />;
