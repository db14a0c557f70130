import * as Linking from 'expo-linking';
import { Stack, router } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { act, renderRouter } from 'expo-router/testing-library';

import { ThemeProvider } from '@/design-system';
import { benefitOptions } from '@/data';
import { useAuthStore, useOnboardingStore } from '@/member';
import { useDeferredLinkStore, usePendingLinkStore } from '@/navigation';
import { queryClient } from '@/network';
import { happen, recorded, steer } from '@/platform/stand-in';
import { segment, useSystemStore } from '@/reporting';
import { aBenefit } from '@/testing/services';

import { UnmatchedRoute } from './UnmatchedRoute';
import { redirectSystemPath } from './redirectSystemPath';
import { useAppsFlyer } from './useAppsFlyer';
import { useDeepLink } from './useDeepLink';

const Screen = () => null;

function Root() {
  useAppsFlyer();
  useDeepLink();
  return (
    <ThemeProvider>
      <Stack />
    </ThemeProvider>
  );
}

const ROUTES = {
  _layout: { default: Root, unstable_settings: { anchor: '(main)' } },
  '(main)/_layout': { default: () => <Stack />, unstable_settings: { anchor: '(tabs)' } },
  '(main)/(tabs)/_layout': () => <Tabs />,
  '(main)/(tabs)/index': Screen,
  '(main)/partners/[id]/view': Screen,
  '(main)/lists/[id]': Screen,
  '(main)/webview/[route]': Screen,
  '(main)/games': Screen,
  '(main)/debug': Screen,
  '(onboarding)/_layout': () => <Stack />,
  '(onboarding)/login': Screen,
  '(onboarding)/logout': Screen,
  '+not-found': UnmatchedRoute,
  '+native-intent': { redirectSystemPath },
};

interface OpenRoute {
  name: string;
  state?: { routes: OpenRoute[] };
}

/** The app on a phone, which hands each link to the router as well as to the app. */
function startApp(launchLink: string) {
  let handToRouter: (event: { url: string }) => void;
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    handToRouter = listener;
    return { remove: () => {} } as ReturnType<typeof Linking.addEventListener>;
  });
  steer({ device: { launchLink } });
  const app = renderRouter(ROUTES, { initialUrl: launchLink });
  const wait = (ms = 100) => act(() => jest.advanceTimersByTimeAsync(ms));

  return {
    wait,
    async arrive(url: string) {
      handToRouter({ url });
      happen('link', { url });
      await wait();
    },
    path: app.getPathname,
    params: app.getSearchParams,
    /** All screens that lie on top of each other, the lowest first. */
    screens() {
      const [root] = (app.getRouterState() as { routes: OpenRoute[] }).routes;
      return root?.state?.routes.flatMap(({ name, state }) =>
        name === '(main)' && state ? state.routes.map((route) => route.name) : name,
      );
    },
  };
}

const reports = () => recorded.filter(({ call }) => call === 'captureEvent');
beforeEach(() => {
  recorded.splice(0);
  useOnboardingStore.getState().setLandingScreenActioned();
});

it.each([
  ['at the start', 'quorvex://lists/x', null, null, '/lists/x', ['(tabs)', 'lists/[id]']],
  [
    'while another page is open',
    'quorvex://lists/x',
    null,
    'quorvex://partners/a/view',
    '/partners/a/view',
    ['(tabs)', 'lists/[id]', 'partners/[id]/view'],
  ],
  ['during a sign-in', 'quorvex://', '/login', 'quorvex://lists/x', '/lists/x', ['(tabs)', 'lists/[id]']],
  [
    'to a web page during a sign-in, which may have asked for it',
    'quorvex://',
    '/login',
    'https://www.quorvex.localhost/a',
    '/webview/https://www.quorvex.localhost/a',
    ['(tabs)', '(onboarding)', 'webview/[route]'],
  ],
  ['home', 'quorvex://lists/x', null, 'quorvex://', '/', ['(tabs)']],
])('a link %s', async (_, launchLink, opened, link, path, screens) => {
  const app = startApp(launchLink);
  await app.wait();
  if (opened) act(() => router.push(opened));
  await app.wait();
  if (link) await app.arrive(link);
  expect(app.path()).toBe(path);
  expect(app.screens()).toEqual(screens);
});

it.each([
  ['hang', () => new Promise<never>(() => {})],
  ['fail', () => Promise.reject(new Error('offline'))],
])('a link isn’t held up by analytics that %s', async (_, answer) => {
  const report = jest.spyOn(segment, 'trackEvent').mockImplementation(answer);
  const app = startApp('quorvex://lists/x');
  await app.wait(1100);
  expect(app.path()).toBe('/lists/x');
  report.mockRestore();
});

it.each([
  ['an offer finds the open page of its brand, and the offer there', 'offers', true],
  ['an offer of a kind without a card there finds the page', 'perks', false],
])('a link to %s', async (_, kind, hasCard) => {
  const benefit = aBenefit(1, { type: 'offer' });
  queryClient.setQueryData(benefitOptions(useAuthStore.getState().userRegion, benefit.id).queryKey, benefit as never);
  const app = startApp(`quorvex://partners/${benefit.partnerId}/view`);
  await app.wait();
  await app.arrive(`quorvex://${kind}/${benefit.id}`);
  expect(app.path()).toBe(`/partners/${benefit.partnerId}/view`);
  expect(Object.values(app.params()).includes(benefit.id)).toBe(hasCard);
  expect(app.screens()).toEqual(['(tabs)', 'partners/[id]/view']);
  queryClient.clear();
});

it('a link waits until a new member has seen the landing screen', async () => {
  useOnboardingStore.getState()._DANGEROUSLY_clear();
  const app = startApp('quorvex://lists/x');
  await app.wait();
  expect(app.screens()).toEqual(['(tabs)']);
  expect(useDeferredLinkStore.getState().route).toBe('/lists/x');
  await app.arrive('quorvex://partners/a/view');
  expect(app.screens()).toEqual(['(tabs)']);
  expect(useDeferredLinkStore.getState().route).toBe('/partners/a/view');
});

it.each([
  [
    'a new member who follows a link to the app starts there, without the landing screen',
    { deep_link_value: 'quorvex://lists/x', is_first_launch: 'true' },
    true,
  ],
  ['one who finds the app by themselves sees the landing screen', { af_status: 'Organic' }, false],
  ['a later start doesn’t go there again', { deep_link_value: 'quorvex://lists/x', is_first_launch: 'false' }, false],
])('%s', async (_, data, hasLink) => {
  useOnboardingStore.getState()._DANGEROUSLY_clear();
  useDeferredLinkStore.setState(useDeferredLinkStore.getInitialState());
  const app = startApp('quorvex://');
  await app.wait();
  happen('install', { status: 'success', data });
  await app.wait();
  expect(useDeferredLinkStore.getState().route).toBe(hasLink ? '/lists/x' : undefined);
  expect(useOnboardingStore.getState().isLandingScreenActioned).toBe(hasLink);
});

it('a link that leads nowhere brings the member home in the end, and is reported without its secret', async () => {
  const app = startApp('quorvex://lists/x');
  await app.wait();
  await app.arrive('quorvex://debug?token=SECRET');
  await app.wait(7500);
  expect(app.path()).toBe('/+not-found');
  await app.wait(1000);
  expect(app.screens()).toEqual(['(tabs)']);
  expect(reports()).toMatchObject([{ args: { tags: { systemPath: 'quorvex://debug' } } }]);
});

it('what the attribution service knows of the link that started the app takes the place of what it looked like', async () => {
  const link = 'https://www.quorvex.localhost/a';
  const app = startApp(link);
  await app.wait();
  expect(app.screens()).toEqual(['(tabs)', 'webview/[route]']);
  happen('attribution', { deepLinkStatus: 'FOUND', data: { deep_link_value: '/lists/x', link } });
  await app.wait();
  expect(app.screens()).toEqual(['(tabs)', 'lists/[id]']);
});

it.each([
  ['a link', (url: string) => happen('link', { url })],
  [
    'one of the attribution service',
    (link: string) => happen('attribution', { deepLinkStatus: 'FOUND', data: { deep_link_value: link } }),
  ],
])('nobody is signed in by %s as whoever made it, nor is that sign-in reported', async (_, follow) => {
  const report = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const app = startApp('quorvex://');
  await app.wait();
  follow('https://www.quorvex.localhost/a?auth=theirs&b=1&%61uTh=theirs&au\tth=theirs');
  await app.wait();
  expect(app.params().route).toBe('https://www.quorvex.localhost/a?b=1&');
  expect(report).toHaveBeenCalledWith(expect.objectContaining({ deepLink: 'https://www.quorvex.localhost/a?b=1&' }));
  report.mockRestore();
});

const SITE = 'https://www.quorvex.localhost';
const HOSTILE_LINKS = [
  'x.auth0://logout',
  `x.auth0://webview/${encodeURIComponent(`${SITE}/a?auth=theirs`)}`,
  'org.quorvex.app.auth0://debug',
  'org.quorvex.app://logout',
  'org.quorvex.app://expo-development-client/?url=quorvex%3A%2F%2Flogout',
  'quorvex://expo-development-client/?url=quorvex%3A%2F%2Flogout',
  'quorvex://logout',
  'QUORVEX://logout',
  'quorvex:\\\\debug',
  'quorvex://lists/%2e%2e/logout',
  'quorvex://games?campaignName=..',
  `${SITE}/games?campaignName=%2E%2e&title=x`,
  '/logout',
  `${SITE}/a?au\tth=theirs`,
  `${SITE}/a?b=1&a\r\nuth=theirs`,
  `${SITE}/a?%61%55th=theirs`,
  `${SITE}\\a?AUTH=theirs`,
  `https:\\\\www.quorvex.localhost\\a?auth=theirs`,
  'HTTPS://WWW.QUORVEX.LOCALHOST/a?auth=theirs',
  'https://me:secret@www.quorvex.localhost/a?auth=theirs',
  'https://www.quorvex.localhost@example.org/a?auth=theirs',
  'javascript:alert(1)',
];

it.each(HOSTILE_LINKS)(
  '%j signs nobody in or out, and opens only what is for links, whichever way it comes',
  async (link) => {
    const app = startApp(link);
    const ways = [
      () => {},
      () => app.arrive(link),
      () => happen('push', { action: 'deeplink', url: link }),
      () => happen('attribution', { deepLinkStatus: 'FOUND', data: { deep_link_value: link, link } }),
    ];
    for (const follow of ways) {
      await follow();
      await app.wait(9000);
      expect(['(tabs)', 'webview/[route]']).toContain(app.screens()?.at(-1));
      const { route } = app.params();
      const names = route ? [...new URL(String(route)).searchParams.keys()] : [];
      expect(names.filter((name) => /auth/i.test(name))).toEqual([]);
    }
  },
);

it('what the attribution service knows of a link counts, but never interrupts a sign-in', async () => {
  const link = 'https://go.example/a%20b';
  const app = startApp('quorvex://');
  const resolve = async (target: string) => {
    await app.arrive(link);
    happen('attribution', { deepLinkStatus: 'FOUND', data: { deep_link_value: target, link } });
    await app.wait();
  };
  await app.wait();

  await resolve('/lists/x');
  expect(app.path()).toBe('/lists/x');
  await resolve('/lists/y');
  expect(app.path()).toBe('/lists/y');
  expect(usePendingLinkStore.getState().route).toBe('/lists/y'); // for a question that comes in between

  await resolve('/nothing-of-ours');
  expect(app.screens()).toEqual(['(tabs)']);
  expect(reports()).toEqual([]);

  act(() => router.push('/login'));
  useSystemStore.getState().setIsAuthInProgress(true);
  await resolve('/lists/x');
  expect(app.path()).toBe('/login');
});
