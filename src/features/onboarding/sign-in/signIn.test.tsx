import { act } from '@testing-library/react-native';
import { Stack, router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { ThemeProvider } from '@/design-system';
import { clearCredentials, useAuth0Store } from '@/identity';
import { credentialsOf, signIn } from '@/testing/members';
import { toRouteParam } from '@/links';
import { AuthError, identityProvider } from '@/platform/identity-provider';
import { happen, recorded } from '@/platform/stand-in';
import { track, useSystemStore } from '@/reporting';

import { Login } from './Login';
import { LogoutScreen } from './LogoutScreen';

jest.mock('@/reporting', () => ({ ...jest.requireActual('@/reporting'), track: jest.fn() }));

const OFFER = '/partners/1/view?benefitId=2&q=a%2526b';

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

const run = (step: () => void, ms = 50) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(ms);
  });

const bringToFront = () => run(() => happen('appstate', { state: 'active' }));
const coverByBrowser = () => run(() => happen('appstate', { state: 'background' }));

const authFlow = () =>
  jest.mocked(track).mock.calls.flatMap(([key, properties]) => (key.startsWith('Auth') ? [[key, properties]] : []));

const shownAlerts = () => recorded.splice(0).filter(({ service }) => service === 'alert');

const authorize = jest.spyOn(identityProvider, 'authorize');

const fail = (code: string, type: string) => async () => {
  throw new AuthError('The page has closed', code, type);
};

const newAccount = () => ({
  ...credentialsOf('kit'),
  idToken: `e30.${btoa(JSON.stringify({ sub: 'auth0|kit', authentication_action: 'register' }))}.signature`,
});

let app: ReturnType<typeof renderRouter>;

async function start() {
  app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack />
        </ThemeProvider>
      ),
      '(main)/_layout': () => <Stack initialRouteName="(tabs)" />,
      '(main)/(tabs)/_layout': () => <Stack />,
      '(main)/(tabs)/index': Page,
      '(main)/partners/[id]/view': Page,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/login': Login,
      '(onboarding)/logout': LogoutScreen,
      '(onboarding)/verify': Page,
    },
    { initialUrl: '/' },
  );
  await run(() => router.push(OFFER));
}

beforeEach(() => jest.clearAllMocks());

const openLogin = (params = {}) => run(() => router.push({ pathname: '/login', params }));

it.each([
  ['a member', async () => credentialsOf('ada'), 'Auth Flow Login Success', {}, 0],
  ['somebody who cancels', fail('access_denied', 'ACCESS_DENIED'), 'Auth Flow Abandoned', {}, 0],
  ['somebody refused', fail('login_required', 'ACCESS_DENIED'), 'Auth Flow Error', { code: 'login_required' }, 1],
])('takes %s back to the one copy of the page they came from', async (_, answer, event, properties, alerts) => {
  authorize.mockImplementationOnce(answer);
  await start();
  await openLogin({ returnHref: toRouteParam(OFFER) });
  await bringToFront();
  expect(authFlow()).toEqual([
    ['Auth Flow Started', {}],
    [event, properties],
  ]);
  expect(shownAlerts()).toHaveLength(alerts);
  expect(screen.getByText('{"id":"1","benefitId":"2","q":"a&b"}')).toBeTruthy();
  await run(() => router.back());
  expect(app.getPathname()).toBe('/');
});

it.each([
  ['with the way back', { returnHref: toRouteParam(OFFER) }, { returnHref: OFFER }],
  ['also when it came from nowhere', {}, {}],
])('gives a new account time, then sends it to be verified, %s', async (_, params, wayBack) => {
  authorize.mockResolvedValueOnce(newAccount());
  await start();
  await openLogin(params);
  await bringToFront();
  await run(() => {}, 2500);
  expect(app.getPathname()).toBe('/login');
  await run(() => {}, 500);
  expect(app.getPathname()).toBe('/verify');
  expect(screen.getByText(JSON.stringify({ action: 'register', ...wayBack }))).toBeTruthy();
  expect(authFlow()).toEqual([
    ['Auth Flow Started', {}],
    ['Auth Flow Register Success', {}],
  ]);
});

it('opens one sign-in page, and keeps links away until it has closed', async () => {
  let close = (_: unknown) => {};
  authorize.mockReturnValueOnce(new Promise((_, reject) => (close = reject)));
  await start();
  await openLogin();
  await bringToFront();
  await coverByBrowser();
  await bringToFront();
  expect(authorize).toHaveBeenCalledTimes(1);
  expect(useSystemStore.getState().isAuthInProgress).toBe(true);
  await run(() => close(new Error('lost')));
  expect(useSystemStore.getState().isAuthInProgress).toBe(false);
  expect(app.getPathname()).toBe('/partners/1/view');
});

it.each([
  ['', jest.fn()],
  [', also when the phone keeps the credentials', jest.fn().mockRejectedValue(new Error('locked'))],
])('signs out and leaves nothing open but the tabs%s', async (_, clear) => {
  await start();
  await act(() => signIn('ada'));
  jest.spyOn(identityProvider, 'clearCredentials').mockImplementation(clear);
  await run(() => router.push('/logout'), 1000);
  expect(useAuth0Store.getState().accessToken).toBeNull();
  expect(app.getPathname()).toBe('/');
  expect(router.canGoBack()).toBe(false);
  await clearCredentials().catch(() => {});
});

it('signs out on the way back to a page, and leaves no other copy of it', async () => {
  await start();
  await run(() => router.push({ pathname: '/logout', params: { returnHref: toRouteParam(OFFER) } }), 1000);
  expect(app.getPathname()).toBe('/partners/1/view');
  await run(() => router.back());
  expect(app.getPathname()).toBe('/');
});
