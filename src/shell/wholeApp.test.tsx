import * as Linking from 'expo-linking';
import { router } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { readFileSync, readdirSync } from 'node:fs';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { ScreenStackHeaderConfig } from 'react-native-screens';

import { WEB_BASE_URL } from '@/config';
import { useMemberScopedGraduatedModalStore, useMemberScopedModalStore, useOnboardingStore } from '@/member';
import { happen, steer } from '@/platform/stand-in';
import { requests, serve, signIn } from '@/testing/services';

const run = (step: () => void = () => {}) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(300);
  });

const button = { blockType: 'button', text: 'Next', action: 'next' };

const ANSWERS = {
  'GET account/account/member': { id: 'visitor', state: 'Anon', regionCode: 'GB', cultureCode: 'en-GB' },
  'GET cms/api/app-journeys': { docs: [{ screens: [{ contentBlocks: [button] }] }] },
};

/** The app with all its screens, as a phone starts it for a visitor. */
async function start(launchLink = 'quorvex://', answers = {}) {
  let handToRouter = (_: { url: string }) => {};
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    handToRouter = listener;
    return { remove: () => {} } as ReturnType<typeof Linking.addEventListener>;
  });
  steer({ device: { consent: true, launchLink } });
  useOnboardingStore.getState().setLandingScreenActioned();
  serve({ ...ANSWERS, ...answers });
  const app = renderRouter('src/routes', { initialUrl: launchLink });
  await run();
  return {
    path: app.getPathname,
    async follow(url: string) {
      await run(() => handToRouter({ url })); // which is quicker than what reports the link first
      await run(() => happen('link', { url }));
    },
  };
}

const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
const pressBack = () => run(() => DeviceEventEmitter.emit('hardwareBackPress', {}));

jest.setTimeout(180_000); // the first test reads the code of all screens

afterEach(() => expect(exitApp).not.toHaveBeenCalled());

it('a link that starts the app opens its page, and the phone’s back button leads home from there', async () => {
  const app = await start('quorvex://lists/summer');
  expect(app.path()).toBe('/lists/summer');
  await pressBack();
  expect(app.path()).toBe('/');
});

it('a link home leads there from a page over another tab, and closes it with its prompt', async () => {
  const app = await start();
  await run(() => router.navigate('/saved'));
  await run(() => router.push('/lists/summer'));
  await run(() => useMemberScopedModalStore.getState().openModal('sign-in'));
  expect(screen.getByTestId('sign-in-modal')).toBeTruthy();
  await app.follow('quorvex://');
  expect(app.path()).toBe('/');
  expect(router.canDismiss()).toBe(false);
  expect(screen.queryByTestId('sign-in-modal')).toBeNull();
});

it.each([
  ['the journey to a screen, and then home', '/onboarding-journey', 'quorvex://lists/summer', /^.lists.summer$/, '/'],
  ['the journey to a web page', '/onboarding-journey', `${WEB_BASE_URL}/reset`, /^.webview.*reset$/, undefined],
  ['the proof of status to a web page', '/verify', `${WEB_BASE_URL}/reset`, /^.webview.*reset$/, undefined],
])('a link leads out of %s', async (_, step, link, page, way = step) => {
  const app = await start();
  await run(() => router.navigate(`/(onboarding)${step}` as '/'));
  expect(app.path()).toBe(step);
  await app.follow(link);
  expect(app.path()).toMatch(page);
  await pressBack();
  expect(app.path()).toBe(way);
});

describe('a member whose status is talked about', () => {
  // The first start of a run signs out whoever has no stored tokens.
  beforeAll(async () => {
    await start();
    screen.unmount();
  });
  const flags = (isOn: boolean) => steer({ flags: { graduates: isOn, 'reverification-modals': isOn } });
  async function startAsMember(status: object, daysLeft: number) {
    flags(true);
    signIn('fay');
    await useMemberScopedGraduatedModalStore.persist.rehydrate();
    const expires = new Date(Date.now() + daysLeft * 86_400_000).toISOString();
    const account = { ...ANSWERS['GET account/account/member'], id: 'id-fay', state: 'Verified', expires, ...status };
    const app = await start('quorvex://', { 'GET account/account/member': account });
    expect(app.path()).toBe('/graduate-flow');
    return app;
  }
  afterEach(() => {
    flags(false);
    signIn(null);
  });

  it('closes the web page of a link by the phone’s back button, not the question beneath it', async () => {
    const app = await startAsMember({}, 10);
    await app.follow(`${WEB_BASE_URL}/reset`);
    await pressBack();
    expect(app.path()).toBe('/graduate-flow');
    expect(screen.getByText('Re-verify as a student')).toBeTruthy();
  });

  it('is led on after reading about what comes next', async () => {
    const app = await startAsMember({ isGraduate: true }, 200);
    await run(() => fireEvent.press(screen.getByRole('button', { name: 'Explore Nexalume' })));
    expect(app.path()).toMatch(/^.webview.*graduate/);
    await pressBack();
    expect(app.path()).toBe('/');
  });
});

/** Texts in sight, titles of headers, and requests. */
const signs = () => [
  ...screen.queryAllByText(/./).map(({ props }) => String(props.children)),
  ...screen.UNSAFE_queryAllByType(ScreenStackHeaderConfig).map(({ props }) => props.title),
  ...requests,
];

const hasWayBack = () => screen.queryAllByLabelText(/^(Back|Close)$/).length > 0;

/** Routes that name the same screen, as happens to copies. Only another tab may have it too, at the same place. */
function findCopies() {
  const files = readdirSync('src/routes', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /\/[^_+/][^/]*\.tsx$/.test(file),
  );
  const routes = files.map((file) => ({
    file,
    place: file.split('/').slice(-2).join('/'),
    screen: readFileSync(`src/routes/${file}`, 'utf8'),
  }));
  return routes
    .filter(({ place, screen }) => routes.some((other) => other.screen === screen && other.place !== place))
    .map(({ file, screen }) => `Not the only one with this screen: ${file}: ${screen.trim()}`);
}

it('every address opens its own screen, with a way back in sight', async () => {
  const warn = jest.spyOn(console, 'warn');
  await start();
  // A new screen needs no row: `e2e/everyScreen.test.ts` opens whatever address there is.
  const places = {
    '/campaigns/spring': 'GET cms/api/campaignPages',
    '/categories/food': 'GET market/GB/categories/v2/food',
    '/chat': 'Log in to Quorvex',
    '/giveaways/1': 'GET content/giveaways/1',
    '/leaderboards/top?title=Top%2050%25': 'Top 50%',
    '/lists/summer': 'GET market/GB/lists/summer',
    '/my-quorvex/legal': 'Terms of service',
    '/my-quorvex/settings': 'Region of study',
    '/my-quorvex/settings/cache': 'Clear cache',
    '/my-quorvex/settings/communication-preferences': 'Push notifications',
    '/partners/harbour/view': 'GET market/GB/partners/harbour',
    '/personalised-lists/for-you?title=For%20you': 'For you',
    '/self-hosted/help/about': 'GET cms/api/self-hosted-screens',
    '/support': 'Help',
  };
  const faults = findCopies();
  for (const [address, sign] of Object.entries(places)) {
    requests.length = 0;
    await run(() => router.navigate(address as '/'));
    if (!signs().includes(sign)) faults.push(`${address} shows something else: ${signs().join('|')}`);
    if (!hasWayBack()) faults.push(`Nothing leads back from ${address}`);
  }
  // What a layout says of a screen that no address has is lost, such as its title.
  faults.push(...warn.mock.calls.map(([text]) => String(text)).filter((text) => text.includes('[Layout children]')));
  expect(faults).toEqual([]);
});
