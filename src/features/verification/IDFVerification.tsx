import { type Href, useFocusEffect, useIsFocused } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { FullScreenLoader, useAppState } from '@/design-system';
import { type VerificationAction, hrefToPath } from '@/links';
import { Logger, Sentry } from '@/logging';
import { useMemberScopedGraduatedModalStore } from '@/member';
import { track } from '@/reporting';

import type { VerificationResult } from './verificationTypes';
import { verifyInBrowser } from './verifyInBrowser';

function report({ status, redirect }: VerificationResult) {
  switch (status) {
    case 'success':
      void track('Verification Flow Completed', {});
      break;
    case 'aborted':
      void track('Verification Flow Abandoned', {});
      break;
    case 'error':
      void track('Verification Flow Error', {});
      Sentry.captureEvent({
        message: 'IDF Verification Error',
        tags: { status, redirectUri: redirect ? hrefToPath(redirect) : '' },
      });
      break;
    case 'failure':
    case 'in-progress':
  }
}

async function performIDFVerify(action: VerificationAction) {
  void track('Verification Flow Started', {});
  const result = await verifyInBrowser(action);
  Logger.info('IDFVerification', 'Verification flow completed', { result });
  report(result);
  // What the member was told and decided about the old status doesn't hold for the new one.
  if (action === 'reverify' && result.status === 'success') useMemberScopedGraduatedModalStore.getState().clear();
  return result.redirect;
}

interface Props {
  action: VerificationAction;
  onComplete: (redirect?: Href) => void;
}

/** Shows the verification pages in the system's browser, once. */
export function IDFVerification({ action, onComplete }: Props) {
  const { appState } = useAppState();
  const isFocused = useIsFocused();
  const hasStarted = useRef(false);
  const [end, setEnd] = useState<{ redirect?: Href }>();

  useFocusEffect(
    useCallback(() => {
      if (hasStarted.current || appState !== 'active') return;
      hasStarted.current = true;
      void performIDFVerify(action).then((redirect) => setEnd({ redirect }));
    }, [appState, action]),
  );

  const leave = useEffectEvent(onComplete);
  useEffect(() => {
    // A link closes the browser, too: what it has opened lies above, and the member comes back here after it.
    if (end && isFocused) leave(end.redirect);
  }, [end, isFocused]);

  return <FullScreenLoader />;
}
