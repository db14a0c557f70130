import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { FullScreenLoader, useAppState } from '@/design-system';
import { toRouteParam } from '@/links';
import { showProblem, useAuth } from '@/member';
import { BackOrHomeRedirect, DismissToRedirect } from '@/navigation';
import { track, useSystemStore } from '@/reporting';

import { pauseForRegisterAction } from './pauseForRegisterAction';

function fail(code: string | undefined) {
  if (code === 'aborted') return void track('Auth Flow Abandoned', {});
  if (code) void track('Auth Flow Error', { code });
  showProblem();
}

/** Tells whether the member is signed in now. */
async function performLogin(loginWithAuth0: ReturnType<typeof useAuth>['loginWithAuth0']) {
  const { setIsAuthInProgress } = useSystemStore.getState();
  void track('Auth Flow Started', {});
  setIsAuthInProgress(true);
  try {
    const result = await loginWithAuth0();
    if (result.success) await pauseForRegisterAction(result.credentials);
    else fail(result.code);
    return result.success;
  } finally {
    setIsAuthInProgress(false);
  }
}

/** Opens the sign-in page, once, and then sends the member on: to their verification when they have just joined. */
export function Login() {
  const { returnHref } = useLocalSearchParams<'/login'>();
  const { loginWithAuth0, a0User } = useAuth();
  const { appState } = useAppState();
  const hasStarted = useRef(false);
  const [isSignedIn, setIsSignedIn] = useState<boolean>();
  const hasJoined = a0User?.authentication_action === 'register';

  useFocusEffect(
    useCallback(() => {
      // The browser in front of the app makes it inactive, and active again at the end.
      if (hasStarted.current || appState !== 'active') return;
      hasStarted.current = true;
      void performLogin(loginWithAuth0).then(setIsSignedIn);
    }, [appState, loginWithAuth0]),
  );

  useEffect(() => {
    if (isSignedIn) void track(hasJoined ? 'Auth Flow Register Success' : 'Auth Flow Login Success', {});
  }, [isSignedIn, hasJoined]);

  if (isSignedIn === undefined || (isSignedIn && !a0User)) return <FullScreenLoader />;
  if (isSignedIn && hasJoined) {
    const onwards = returnHref ? toRouteParam(returnHref) : undefined;
    return <DismissToRedirect href={{ pathname: '/verify', params: { action: 'register', returnHref: onwards } }} />;
  }
  return returnHref ? <DismissToRedirect href={returnHref} /> : <BackOrHomeRedirect />;
}
