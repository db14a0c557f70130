import { act, fireEvent, renderHook } from '@testing-library/react-native';
import { Stack, router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { ThemeProvider } from '@/design-system';
import { hrefToPath, toRouteParam } from '@/links';
import { Sentry } from '@/logging';
import { updateMemberRegion, useGetMemberAccount, useMemberScopedGraduatedModalStore } from '@/member';
import { appState } from '@/platform/app-state';
import { type AuthSession, authSession } from '@/platform/auth-session';
import { happen, steer } from '@/platform/stand-in';
import { track, usePrivacyStore } from '@/reporting';
import { AppFrame } from '@/testing/renderScreen';
import { serve } from '@/testing/services';

import { Verify } from './Verify';

jest.mock('@/reporting', () => ({ ...jest.requireActual('@/reporting'), track: jest.fn() }));

const OFFER = '/partners/1/view?benefitId=2&q=a%2526b';
const OFFER_PARAMS = '{"id":"1","benefitId":"2","q":"a&b"}';
const WAYF = `${WEB_BASE_URL}/account/wayf?source=app`;
const LANDING = `${WEB_BASE_URL}/GB/en-GB/account/landing?action=register&source=app`;

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

const openBrowser = jest.spyOn(authSession, 'open');
const captureEvent = jest.spyOn(Sentry, 'captureEvent');
jest.spyOn(authSession, 'callbackAddress').mockImplementation((link) => link);

const run = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(50);
  });

let app: ReturnType<typeof renderRouter>;

async function verify(params: Record<string, string | undefined>, flags = {}, isInFront = true) {
  steer({ flags: { 'new-idf-verify-flow': false, 'new-idf-re-verify-flow': false, ...flags } });
  app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack />
        </ThemeProvider>
      ),
      '(main)/_layout': () => <Stack initialRouteName="index" />,
      '(main)/index': Page,
      '(main)/partners/[id]/view': Page,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/verify': Verify,
    },
    { initialUrl: '/' },
  );
  await run(() => router.push(OFFER));
  await run(() => router.push(hrefToPath({ pathname: '/verify', params })));
  if (isInFront) await run(() => happen('appstate', { state: 'active' }));
}

const webView = () => screen.queryByTestId('web-view');
const complete = () =>
  run(() => fireEvent(screen.getByTestId('web-view'), 'message', '{"message":"complete","value":true}'));

beforeEach(() => {
  jest.clearAllMocks();
  useMemberScopedGraduatedModalStore.getState().setExpiryAlertsDisabled(true);
});

const hasOldMarks = () => useMemberScopedGraduatedModalStore.getState().expiryAlertsDisabled;

const BOTH = { 'new-idf-verify-flow': true, 'new-idf-re-verify-flow': true };

it.each([
  ['register', {}, LANDING],
  ['app-exit', { 'new-idf-re-verify-flow': true }, LANDING],
  ['v5-register', BOTH, LANDING],
  ['verify', { 'new-idf-re-verify-flow': true }, WAYF],
  ['v5-verify', BOTH, WAYF],
  ['reverify', { 'new-idf-verify-flow': true }, WAYF],
  ['register', { 'new-idf-verify-flow': true }, 'browser'],
  ['reverify', { 'new-idf-re-verify-flow': true }, 'browser'],
  ['toString', BOTH, undefined],
])('%s with %j opens %s', async (action, flags, page) => {
  openBrowser.mockReturnValue(new Promise(() => {}));
  await verify({ action }, flags);
  expect(openBrowser.mock.calls.length > 0 ? 'browser' : webView()?.props.address).toBe(page);
});

it.each([
  ['inside the app', {}, `${WEB_BASE_URL}/DE/de-DE/account/landing?`],
  ['in the browser', BOTH, '/DE/de-DE/account/verify?'],
])('speaks to members from Germany of their own region: %s', async (_, flags, address) => {
  updateMemberRegion('DE');
  openBrowser.mockReturnValue(new Promise(() => {}));
  await verify({ action: 'register' }, flags);
  expect(webView()?.props.address ?? openBrowser.mock.lastCall?.[0]).toContain(address);
  await run(() => updateMemberRegion('GB'));
});

describe('inside the app', () => {
  it.each([
    { action: 'verify' },
    { action: 'verify', returnHref: '' },
    { action: 'verify', returnHref: toRouteParam(OFFER) },
  ])('%j leads back to the one copy of the page', async (params) => {
    await verify(params);
    await complete();
    expect(screen.getByText(OFFER_PARAMS)).toBeTruthy();
    await run(() => router.back());
    expect(app.getPathname()).toBe('/');
    expect(hasOldMarks()).toBe(true);
  });

  it('leads on to another page when that one asked for the proof', async () => {
    await verify({ action: 'verify', returnHref: '/partners/7/view' });
    await complete();
    expect(screen.getByText('{"id":"7"}')).toBeTruthy();
  });

  it.each([
    [{}, { id: '7' }],
    [{ returnHref: toRouteParam(OFFER) }, { id: '7', returnHref: OFFER }],
  ])('gives way to a screen of the app that a page links to, %j', async (wayBack, shown) => {
    await verify({ action: 'reverify', ...wayBack });
    await run(() => webView()?.props.shouldLoad(`${WEB_BASE_URL}/GB/en-GB/partners/7/view`));
    expect(screen.getByText(JSON.stringify(shown))).toBeTruthy();
    await run(() => router.back());
    expect(screen.getByText(OFFER_PARAMS)).toBeTruthy();
    expect(hasOldMarks()).toBe(true); // until the account says that the status is new
  });
});

describe('in the browser', () => {
  const answerWith =
    (query: string): AuthSession['open'] =>
    async (_, callback) => ({ type: 'success', address: callback + query });

  it.each<[string, AuthSession['open'], string[], boolean]>([
    ['success', answerWith('?status=success'), ['Completed'], false],
    ['failure', answerWith('?status=failure') as never, [], true],
    ['a closed browser', async () => ({ type: 'closed' }), ['Abandoned'], true],
    ['a broken browser', async () => ({ type: 'failed' }), ['Error'], true],
    ['no browser', () => Promise.reject(new Error('none')), ['Error'], true],
  ])('%s leads back, however slow the account service is, and is reported', async (_, answer, events, keepsMarks) => {
    serve({ 'GET account/account/member': () => new Promise<never>(() => {}) });
    renderHook(() => useGetMemberAccount(), { wrapper: AppFrame });
    openBrowser.mockImplementation(answer);
    await verify({ action: 'reverify', returnHref: toRouteParam(OFFER) }, BOTH);
    expect(screen.getByText(OFFER_PARAMS)).toBeTruthy();
    const reported = jest.mocked(track).mock.calls.map(([key]) => key);
    expect(reported).toEqual(['Started', ...events].map((event) => `Verification Flow ${event}`));
    expect(hasOldMarks()).toBe(keepsMarks);
    expect(captureEvent).toHaveBeenCalledTimes(events[0] === 'Error' ? 1 : 0);
  });

  it.each<[string, AuthSession['open']]>([
    ['by its last button', answerWith('?status=success')],
    ['by its cross', async () => ({ type: 'closed' })],
  ])('the app hears of the new status at once when the member closes the browser %s', async (_, close) => {
    let state = 'Registered';
    serve({ 'GET account/account/member': () => ({ id: 'id-ada', state }) });
    const account = renderHook(() => useGetMemberAccount(), { wrapper: AppFrame }).result;
    openBrowser.mockImplementation((...page) => {
      state = 'Verified';
      return close(...page);
    });
    await verify({ action: 'verify' }, BOTH);
    expect(account.current.data?.state).toBe('Verified');
  });

  it('opens once, when the app is in front, however often the member comes back to it meanwhile', async () => {
    jest.spyOn(appState, 'current').mockReturnValueOnce('background'); // the sign-in page still lies over it
    openBrowser.mockReturnValue(new Promise(() => {}));
    await verify({ action: 'verify' }, BOTH, false);
    expect(openBrowser).not.toHaveBeenCalled();
    for (const state of ['active', 'background', 'active']) await run(() => happen('appstate', { state }));
    expect(openBrowser).toHaveBeenCalledTimes(1);
  });

  it('tells the pages the way back and what the member allows', async () => {
    openBrowser.mockReturnValue(new Promise(() => {}));
    await verify({ action: 'register' }, BOTH);
    const [address = '', callback] = openBrowser.mock.lastCall ?? [];
    expect(Object.fromEntries(new URL(address).searchParams)).toEqual({
      source: 'app',
      redirect_uri: callback,
      appCC: usePrivacyStore.getState().getAsQXCookiePreferencesString(),
      platform: expect.stringMatching(/^Android\d/),
    });
  });

  it('leaves open what the member’s mail has opened over it, and leads back once that is closed', async () => {
    let close = () => {};
    openBrowser.mockReturnValue(new Promise((resolve) => (close = () => resolve({ type: 'closed' }))));
    await verify({ action: 'verify' }, BOTH);
    await run(() => router.push('/partners/7/view'));
    await run(close); // as the system does when a link brings the app to the front
    expect(screen.getByText('{"id":"7"}')).toBeTruthy();
    await run(() => router.back());
    expect(screen.getByText(OFFER_PARAMS)).toBeTruthy();
  });

  it('goes on inside the app when the pages ask for it, and still knows the way back', async () => {
    openBrowser.mockImplementation(answerWith(`?status=success&redirectUri=${WEB_BASE_URL}/account/wayf`));
    await verify({ action: 'verify', returnHref: toRouteParam(OFFER) }, BOTH);
    expect(webView()?.props.address).toBe(WAYF);
    await complete();
    expect(screen.getByText(OFFER_PARAMS)).toBeTruthy();
  });
});
