import { GO_ON_WITHOUT_MS, TOKEN_MIN_TTL_S } from '@/config';
import { Sentry } from '@/logging';
import { appState } from '@/platform/app-state';
import { followNetwork } from '@/platform/network-state';

import { clearCredentials, getCredentials, hasValidCredentials, isSigningIn } from './credentials';
import { isAuth0CredentialsManagerError, isBadClientIdError, readFailure } from './credentialsErrors';
import { endLoading, useAuth0Store } from './useAuth0Store';

type Trigger = 'init' | 'appstate' | 'netinfo' | 'token-expiry';

/** Before the end of the access token. A read asks for more than this, so that it always renews then. */
const RENEWAL_OFFSET_S = TOKEN_MIN_TTL_S - 60;
/** Longer timers fire at once. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;
const DAY_S = 86_400;

const nowS = () => Date.now() / 1000;

const getTokenTTL = (exp: number, offsetS = 0) => Math.max(0, (exp - offsetS - nowS()) * 1000);

const getSessionDays = (authTime: number | undefined) =>
  authTime ? Math.max(0, Math.floor((nowS() - authTime) / DAY_S)) : 0;

interface Circumstances {
  /** The trigger and the step that failed: "init.ertft". */
  lastMethod: string;
  tokenHasExpired: boolean;
  hasValidCredentials?: boolean;
}

function captureException(error: unknown, extra: Circumstances) {
  const kind = isAuth0CredentialsManagerError(error)
    ? { type: error.type, wasRetried: error.type === 'CRYPTO_EXCEPTION' }
    : { type: 'NON_A0_ERROR' };
  Sentry.captureException(error, {
    tags: {
      lastMethod: extra.lastMethod,
      tokenHasExpired: extra.tokenHasExpired,
      hasValidCredentials: extra.hasValidCredentials,
    },
    extra: { ...extra, ...kind },
  });
}

const isExpected = (error: unknown) => ['nobody signed in', 'offline'].includes(readFailure(error));

/** Reads the credentials, which brings the store up to date. Never fails: it reports what nobody expects. */
async function syncCredentials(trigger: Trigger) {
  const { exp, user, sub, quorvex_id } = useAuth0Store.getState();
  try {
    await getCredentials();
  } catch (error) {
    if (isExpected(error)) return;
    const authTime = user?.auth_time;
    const extra = {
      tokenHasExpired: exp !== null && exp < nowS(),
      authTime,
      daysSinceAuthTime: authTime ? getSessionDays(authTime) : null,
      hasValidCredentials: await hasValidCredentials().catch(() => undefined),
      sub,
      quorvex_id,
      exp,
      lastMethod: `${trigger}.ertft`,
    };
    if (isAuth0CredentialsManagerError(error) && isBadClientIdError(error)) {
      try {
        await clearCredentials();
      } catch (clearingError) {
        captureException(clearingError, { ...extra, lastMethod: `${trigger}.clas` });
        return;
      }
    }
    captureException(error, extra);
  }
}

function renewOnReturnToForeground() {
  let last = { state: 'unknown', wasSigningIn: false };
  return appState.onChange((state) => {
    const { state: lastState, wasSigningIn } = last;
    last = { state, wasSigningIn: isSigningIn() };
    // The sign-in page itself sends the app to the background and back.
    if (wasSigningIn || isSigningIn()) return;
    if (state === 'active' && ['inactive', 'background'].includes(lastState)) void syncCredentials('appstate');
  });
}

function renewOnReturnOfNetwork() {
  let wasConnected: boolean | null = null;
  return followNetwork(({ isConnected }) => {
    const isBack = wasConnected === false && isConnected === true;
    wasConnected = isConnected ?? wasConnected;
    if (isBack && !isSigningIn()) void syncCredentials('netinfo');
  });
}

function renewBeforeExpiry() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let timedFor: number | null = null;

  const setTimer = (exp: number) => {
    const delayMs = getTokenTTL(exp, RENEWAL_OFFSET_S);
    timer = setTimeout(
      () => (delayMs > LONGEST_TIMER_MS ? setTimer(exp) : void syncCredentials('token-expiry')),
      Math.min(delayMs, LONGEST_TIMER_MS),
    );
  };
  const follow = ({ exp }: { exp: number | null }) => {
    if (exp === timedFor) return;
    clearTimeout(timer);
    timedFor = exp;
    if (exp !== null) setTimer(exp);
  };
  const unsubscribe = useAuth0Store.subscribe(follow);
  return () => {
    unsubscribe();
    clearTimeout(timer);
  };
}

/** Nobody waits to hear from the provider's SDK what the saved tokens say as well. */
function trustSavedTokens() {
  const { accessToken, exp } = useAuth0Store.getState();
  if (accessToken === null || getTokenTTL(exp ?? 0, TOKEN_MIN_TTL_S) > 0) endLoading();
}

/**
 * Reads the credentials for the first time, and from then on keeps them fresh. Ends when that first read has, and
 * gives the function that stops it all. Who is signed in is known at once, unless their tokens end soon.
 */
export async function initialise() {
  const stops = [renewOnReturnToForeground(), renewOnReturnOfNetwork(), renewBeforeExpiry()];
  trustSavedTokens();
  // In a dead spot the phone's SDK waits longer for an answer than a member for the app to open.
  const limit = setTimeout(endLoading, GO_ON_WITHOUT_MS.firstCredentials);
  await syncCredentials('init');
  clearTimeout(limit);
  return () => stops.forEach((stop) => stop());
}
