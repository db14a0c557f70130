import { router } from 'expo-router';

import { TOKEN_AUDIENCE, TOKEN_SCOPE, readableVersion } from '@/config';
import { type Credentials, authorize, cancelWebAuth, clearCredentials, clearSession, useAuth0Store } from '@/identity';
import { toRouteParam } from '@/links';
import { getLanguage } from '@/locales';
import {
  QXTIDTuple,
  cookieManager,
  getQXTrackingIdCookie,
  invalidateAuthQueryCaches,
  queryClient,
  queryKeyFactory,
} from '@/network';
import { usePrivacyStore } from '@/reporting';

import { useAuthStore } from '../authStore';
import { isSupportedRegion } from '../regions';
import { failureCode, isAuth0ActiveTransactionError, reportError } from './signInErrors';

export type LoginWithAuth0Result = { success: true; credentials: Credentials } | { success: false; code?: string };

/** Forgets the stored credentials. Tells whether that worked; the app holds no token any more in any case. */
async function forgetCredentials() {
  try {
    await clearCredentials();
    return true;
  } catch (error) {
    reportError(error, 'cc');
    return false;
  }
}

const silentLogout = async () => void (await forgetCredentials());

const signInRequest = () => {
  const version = encodeURIComponent(readableVersion);
  return {
    audience: TOKEN_AUDIENCE,
    scope: TOKEN_SCOPE,
    additionalParameters: {
      login: 'prompt',
      prompt: 'login',
      regionCode: useAuthStore.getState().userRegion,
      locale: getLanguage(),
      source: 'app',
      appVersion: version,
      appPlatform: 'android',
      platform: `android${version}`,
      appCC: usePrivacyStore.getState().getAsQXCookiePreferencesString(),
    },
  };
};

/** Asks the member to sign in on the identity provider's page. Never fails: the result says how it went. */
async function loginWithAuth0(): Promise<LoginWithAuth0Result> {
  await silentLogout();
  invalidateAuthQueryCaches();
  try {
    const credentials = await authorize(signInRequest(), { ephemeralSession: false });
    return credentials ? { success: true, credentials } : { success: false, code: 'aborted' };
  } catch (error) {
    reportError(error, 'eacft');
    if (isAuth0ActiveTransactionError(error)) {
      await cancelWebAuth().catch((reason: unknown) => reportError(reason, 'cwa'));
    }
    return { success: false, code: failureCode(error) };
  }
}

const login = (returnHref?: string) =>
  router.push({ pathname: '/login', params: returnHref === undefined ? {} : { returnHref: toRouteParam(returnHref) } });

async function signOutOnTheWeb() {
  try {
    await clearSession();
  } catch (error) {
    reportError(error, 'cs');
  }
}

/**
 * Signs the member out everywhere on this phone. False when that can't be vouched for: on a shared phone the next
 * person must not get the member's account.
 */
async function logout(): Promise<boolean> {
  const isForgotten = await forgetCredentials();
  await signOutOnTheWeb();
  try {
    await cookieManager.clearAll({ preserve: [QXTIDTuple] });
    const { consentStatuses, setConsentStatuses } = usePrivacyStore.getState();
    setConsentStatuses(consentStatuses); // our web pages would ask again what was refused or allowed here
    void queryClient.prefetchQuery({ queryKey: queryKeyFactory.cookies.tid(), queryFn: getQXTrackingIdCookie });
    const { userRegion, setDefaultUserRegion } = useAuthStore.getState();
    if (!isSupportedRegion(userRegion)) setDefaultUserRegion();
    if (!isForgotten) await clearCredentials();
    return true;
  } catch (error) {
    reportError(error, 'lo');
    return false;
  }
}

/** The same for ever, so that effects may depend on it. */
const operations = { loginWithAuth0, login, logout, silentLogout };

/** Signing in and out; each operation stays the same function for the life of the app. */
export function useAuth() {
  const a0User = useAuth0Store((state) => state.user);
  return { ...operations, a0User };
}
