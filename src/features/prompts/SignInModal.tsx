import { useEffect } from 'react';

import { useTranslation } from '@/locales';
import { useAuth, useMemberScopedModalStore } from '@/member';
import { track } from '@/reporting';

import { CallToActionPrompt } from './CallToActionPrompt';

const SAVED = {
  contentName: 'favourites sign-in',
  placement: 'favourites-popup',
  title: 'MemberSavedTerms.AnonDialogHeading',
  body: 'MemberSavedTerms.SignInPromptMessage',
  label: 'MemberSavedTerms.AnonCta',
  variant: 'primary',
} as const;

const GAMES = {
  contentName: 'games sign-in',
  placement: 'games-popup',
  title: 'MemberGamesTerms.SignInHeaderText',
  body: 'MemberGamesTerms.SignInBodyText',
  label: 'MemberGamesTerms.SignInCTAButtonText',
  variant: 'secondary_filled',
} as const;

export function SignInModal() {
  const { t } = useTranslation();
  const { login } = useAuth();
  const { contentName, placement, ...wording } = useMemberScopedModalStore(({ signInVariant }) =>
    signInVariant === 'saved' ? SAVED : GAMES,
  );

  useEffect(() => {
    void track('content impression', { contentName, contentType: 'message', placement });
  }, [contentName, placement]);

  function signIn() {
    void track('content interaction', {
      contentName: 'sign-in',
      contentType: 'button',
      placement,
      linkDestination: '',
    });
    const { returnHref, closeModal } = useMemberScopedModalStore.getState();
    login(returnHref || undefined);
    closeModal();
  }

  return (
    <CallToActionPrompt
      testID="sign-in-modal"
      title={t(wording.title)}
      body={t(wording.body)}
      button={{ testID: 'login-button', label: t(wording.label), variant: wording.variant, onPress: signIn }}
    />
  );
}
