import { act, renderHook } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';

import { TOKEN_AUDIENCE } from '@/config';
import { useAuth0Store } from '@/identity';
import { credentialsOf, signIn } from '@/testing/members';
import { QXTIDTuple, cookieManager, queryClient } from '@/network';
import { cookieStore } from '@/platform/cookies';
import { AuthError, CredentialsManagerError, identityProvider } from '@/platform/identity-provider';
import { recorded } from '@/platform/stand-in';

import { useAuthStore } from '../authStore';
import { isSupportedRegion } from '../regions';
import { useAuth } from './useAuth';

const authorize = jest.spyOn(identityProvider, 'authorize');
const cancelWebAuth = jest.spyOn(identityProvider, 'cancelWebAuth');
const clear = () => jest.spyOn(identityProvider, 'clearCredentials');
const clearSession = jest.spyOn(identityProvider, 'clearSession');

const { result, unmount } = renderHook(useAuth);
const { login, loginWithAuth0, logout } = result.current;
unmount();

/** Steps that were reported as failed. */
const reported = () => {
  const reports = recorded.splice(0).filter(({ call }) => call === 'captureException');
  return reports.map(({ args }) => (args as { extra: { lastMethod: string } }).extra.lastMethod);
};

beforeEach(() => {
  jest.clearAllMocks();
  clearSession.mockResolvedValue();
  recorded.splice(0);
});
afterAll(() => queryClient.clear());

it('asks the provider for a sign-in that fits the member', async () => {
  useAuthStore.getState().setUserRegion('DE');
  authorize.mockResolvedValueOnce(credentialsOf('ada'));
  expect(await loginWithAuth0()).toMatchObject({ success: true, credentials: credentialsOf('ada') });
  expect(authorize.mock.lastCall).toMatchObject([
    {
      audience: TOKEN_AUDIENCE,
      scope: 'openid profile email offline_access',
      additionalParameters: {
        prompt: 'login',
        regionCode: 'DE',
        locale: 'en-US',
        source: 'app',
        appPlatform: 'android',
        appCC: '{"acceptedCategories":[]}',
      },
    },
    { ephemeralSession: false },
  ]);
  expect(useAuth0Store.getState().quorvex_id).toBe('id-ada');
});

const active = new AuthError('Busy', 'a0.active', 'TRANSACTION_ACTIVE_ALREADY');

it.each([
  ['the member closes the page', new AuthError('', 'a0.session.user_cancelled', 'USER_CANCELLED'), 'aborted', 0],
  ['an older release says so in words', new Error('The user cancelled the Web Auth operation.'), 'aborted', 0],
  ['another sign-in is open', active, 'active-transaction', 1],
  ['another one is, in words', new Error('Failed, there is an active transaction'), 'active-transaction', 1],
  ['the member cancels on the page', new AuthError('', 'access_denied', 'ACCESS_DENIED'), 'aborted', 0],
  ['the provider refuses', new AuthError('', 'login_required', 'ACCESS_DENIED'), 'login_required', 0],
  ['the phone can’t keep the credentials', new CredentialsManagerError('', 'CRYPTO_EXCEPTION'), 'CRYPTO_EXCEPTION', 0],
  ['nobody knows why', 'no error at all', undefined, 0],
])('a sign-in fails when %s, and the next one works', async (_, error, code, cancellations) => {
  authorize.mockRejectedValueOnce(error);
  expect(await loginWithAuth0()).toEqual({ success: false, code });
  expect(cancelWebAuth).toHaveBeenCalledTimes(cancellations);
  expect(reported()).toEqual(['eacft']);

  authorize.mockResolvedValueOnce(credentialsOf('ada'));
  expect(await loginWithAuth0()).toMatchObject({ success: true });
});

const locked = new CredentialsManagerError('locked', 'STORE_FAILED');

it.each<[string, () => void, boolean, string[]]>([
  ['works', () => {}, true, []],
  ['works without the provider’s page', () => clearSession.mockRejectedValueOnce(new Error('closed')), true, ['cs']],
  ['works when the phone forgets at the second try', () => clear().mockRejectedValueOnce(locked), true, ['cc']],
  ['fails when the phone never forgets', () => clear().mockRejectedValue(locked), false, ['cc', 'cs', 'lo']],
  [
    'fails when the cookies stay',
    () => jest.spyOn(cookieStore, 'clear').mockRejectedValueOnce(new Error('broken')),
    false,
    ['lo'],
  ],
])('signing out %s', async (_, prepare, isSignedOut, failedSteps) => {
  await signIn('ada');
  prepare();
  expect(await logout()).toBe(isSignedOut);
  expect(reported()).toEqual(failedSteps);
  expect(useAuth0Store.getState()).toMatchObject({ accessToken: null, quorvex_id: null });
  clear().mockRestore();
});

it('signing out leaves only the cookies of visitors, what they allow among them, and a region where the app works', async () => {
  const [site, trackingId] = QXTIDTuple;
  await cookieManager.set(site, { name: trackingId, value: 't', path: '/' });
  await cookieManager.set(site, { name: 'auth', value: 'secret', path: '/' });
  useAuthStore.getState().setUserRegion('NO');
  await logout();
  expect(Object.keys(await cookieManager.get(site))).toEqual([trackingId, 'QX.CookiePreferences']);
  expect(isSupportedRegion(useAuthStore.getState().userRegion)).toBe(true);
});

it.each([undefined, '/partners/1/view?offerId=2', '/lists/50%25%20off'])(
  'the way to the sign-in knows the way back: %s',
  (returnHref) => {
    const Screen = () => null;
    const app = renderRouter({ index: Screen, '(onboarding)/login': Screen });
    act(() => login(returnHref));
    expect(app.getPathname()).toBe('/login');
    expect(app.getSearchParams()).toEqual({ returnHref });
  },
);
