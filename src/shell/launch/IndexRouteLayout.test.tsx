import { Stack, router, useLocalSearchParams } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { useHomeTouches } from '@/features/home';
import { GraduateFlowScreen } from '@/features/lifecycle';
import { useAuth0Store } from '@/identity';
import {
  useAuthStore,
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
  useOnboardingStore,
} from '@/member';
import { DismissToRedirect, useCampaignStore, useDeferredLinkStore } from '@/navigation';
import { incomingLinks } from '@/platform/links';
import { steer } from '@/platform/stand-in';
import { AppFrame } from '@/testing/renderScreen';
import { serve, signIn } from '@/testing/services';

import { useDeepLink } from '../links/useDeepLink';
import { IndexRouteLayout } from './IndexRouteLayout';

const Screen = () => null;

const openHome = jest.fn();
function Home() {
  useEffect(openHome, []);
  return null;
}

function Root() {
  useDeepLink();
  return (
    <AppFrame>
      <Stack />
    </AppFrame>
  );
}

/** Sends whoever comes from a flow back at once, with nothing proved. */
function Verify() {
  const { returnHref } = useLocalSearchParams<{ returnHref?: string }>();
  return returnHref ? <DismissToRedirect href={returnHref} /> : null;
}

const run = (step: () => void, ms = 50) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(ms);
  });

function start(initialUrl: string, answers = {}) {
  serve(answers);
  return renderRouter(
    {
      _layout: Root,
      '(main)/_layout': IndexRouteLayout,
      '(main)/(tabs)/_layout': () => <Stack />,
      '(main)/(tabs)/index': Home,
      '(main)/webview/_layout': () => <Stack />,
      '(main)/webview/[route]': Screen,
      '(main)/partners/[id]/view': Screen,
      '(main)/campaigns/[name]': Screen,
      '(onboarding)/_layout': () => <Stack />,
      '(onboarding)/forced-update': Screen,
      '(onboarding)/onboarding-journey': Screen,
      '(onboarding)/graduate-flow': GraduateFlowScreen,
      '(onboarding)/support': Screen,
      '(onboarding)/verify': Verify,
      '+not-found': Screen,
    },
    { initialUrl },
  );
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(); // of the many screens that aren't here
  useOnboardingStore.getState().setLandingScreenActioned();
});

it('lets nobody past a stop, whatever they open', async () => {
  steer({ flags: { ForceUpdateMinimumAppVersion: '99.0.0' } });
  const app = start('/');
  for (const path of ['/', '/webview/x', '/partners/1/view']) {
    await run(() => router.push(path));
    expect(app.getPathname()).toBe('/forced-update');
  }
  steer({ flags: { ForceUpdateMinimumAppVersion: '' } });
});

it('shows a prompt over the main screens in sight, and nowhere else', async () => {
  start('/');
  await run(() => router.push('/support'));
  await run(() => router.push('/webview/x'));
  await run(() => useMemberScopedModalStore.getState().openModal('sign-in'));
  expect(screen.getAllByTestId('sign-in-modal', { includeHiddenElements: true })).toHaveLength(1);
  expect(screen.getByTestId('sign-in-modal')).toBeOnTheScreen();
});

const OFFER = '/partners/1/view';

interface Launch {
  flag?: string;
  launchLink?: string;
  hasSeenJourney?: boolean;
  hasJustRegistered?: boolean;
  status?: string;
  /** Known only a moment after the start. */
  region?: string;
  /** Since a link to the offer made the member install the app. */
  minutes?: number;
}

it.each<[string, Launch, string]>([
  ['the campaign of the region', { flag: 'campaign-redirect' }, '/campaigns/spring'],
  [
    'that of the region where the member turns out to be',
    { flag: 'campaign-redirect', region: 'DE' },
    '/campaigns/herbst',
  ],
  ['a link, campaign or not', { flag: 'campaign-redirect', launchLink: `quorvex:/${OFFER}` }, OFFER],
  ['the journey', { flag: 'OnboardingFlowExistingUsers' }, '/onboarding-journey'],
  ['a link, journey or not', { flag: 'OnboardingFlowExistingUsers', launchLink: `quorvex:/${OFFER}` }, OFFER],
  ['the home tab after the journey', { flag: 'OnboardingFlowExistingUsers', hasSeenJourney: true }, '/'],
  ['the home tab while there is no status yet', { flag: 'OnboardingFlowExistingUsers', status: 'Registered' }, '/'],
  ['the journey after a registration', { flag: 'OnboardingFlow', hasJustRegistered: true }, '/onboarding-journey'],
  ['the home tab after a sign-in', { flag: 'OnboardingFlow' }, '/'],
  ['the home tab after both', { flag: 'OnboardingFlow', hasJustRegistered: true, hasSeenJourney: true }, '/'],
  [
    'the home tab after a registration alone',
    { flag: 'OnboardingFlow', hasJustRegistered: true, status: 'Registered' },
    '/',
  ],
  ['what the app was installed for', { minutes: 14 }, OFFER],
  ['the home tab when that is forgotten', { minutes: 17 }, '/'],
])(
  'a start leads to %s',
  async (_, { flag = '', launchLink = null, status = 'Verified', region = 'GB', minutes, ...member }, path) => {
    useCampaignStore.setState(useCampaignStore.getInitialState());
    const install = minutes && { route: OFFER, routeAddedAt: Date.now() - minutes * 60_000 };
    useDeferredLinkStore.setState(install || useDeferredLinkStore.getInitialState());
    steer({ flags: { [flag]: true }, device: { launchLink } });
    const name = `ida to ${path} by ${flag}`; // some things happen once to each member
    signIn(name);
    await useMemberScopedOnboardingFlowStore.persist.rehydrate();
    useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(Boolean(member.hasSeenJourney));
    signIn('ben');
    await useMemberScopedOnboardingFlowStore.persist.rehydrate();
    signIn(name); // whose things are loaded only while the app starts
    useAuth0Store.setState({
      user: { authentication_action: member.hasJustRegistered ? 'register' : 'login' } as never,
    });
    const app = start('/', {
      'GET account/account/member': { id: `id-${name}`, state: status },
      'GET cms/api/globals/campaignSettings/GB/landing': { name: 'spring' },
      'GET cms/api/globals/campaignSettings/DE/landing': { name: 'herbst' },
    });
    await run(() => useAuthStore.getState().setUserRegion(region));
    await run(() => {}, 1500);
    await run(() => void useMemberScopedOnboardingFlowStore.persist.rehydrate(), 1500);
    expect(app.getPathname()).toBe(path);
    await run(() => {
      steer({ flags: { [flag]: false }, device: { launchLink: null } });
      useAuthStore.getState().clear();
    });
  },
);

it.each([
  ['the journey', 'OnboardingFlowExistingUsers'],
  ['a campaign', 'campaign-redirect'],
])('%s waits until it’s known whether a link started the app', async (_, flag) => {
  useCampaignStore.setState(useCampaignStore.getInitialState());
  const answerLate = () => new Promise<string>((resolve) => setTimeout(() => resolve(`quorvex:/${OFFER}`), 300));
  const initial = jest.spyOn(incomingLinks, 'initial').mockImplementation(answerLate);
  steer({ flags: { [flag]: true } });
  signIn('joy');
  await useMemberScopedOnboardingFlowStore.persist.rehydrate();
  const app = start('/', {
    'GET account/account/member': { id: 'id-joy', state: 'Verified' },
    'GET cms/api/globals/campaignSettings/GB/landing': { name: 'spring' },
  });
  await run(() => {}, 100);
  await run(() => {}, 100);
  expect(app.getPathname()).toBe('/');
  await run(() => {}, 500);
  expect(app.getPathname()).toBe(OFFER);
  await run(() => steer({ flags: { [flag]: false } }));
  initial.mockRestore();
});

const expired = { state: 'Expired', expires: '2026-01-01T00:00:00Z' };
const expiring = { state: 'Verified', expires: new Date(Date.now() + 10 * 86_400_000).toISOString() };

/** Somebody with whom the app wants to talk about the end of their student status. */
async function startAs(name: string, status: object, initialUrl: string, graduates = true) {
  steer({ flags: { graduates, 'reverification-modals': true } });
  signIn(name);
  await useMemberScopedGraduatedModalStore.persist.rehydrate();
  const app = start(initialUrl, {
    'GET account/account/member': { id: `id-${name}`, isGraduate: false, ...status },
  });
  await run(() => {});
  return app;
}

it('a start by a link ends on its screen, also when a flow and a proof come in between', async () => {
  const app = await startAs('fay', expiring, '/partners/1/view?benefitId=2');
  expect(app.getPathname()).toBe('/graduate-flow');
  await run(() => fireEvent.press(screen.getByRole('button', { name: 'Re-verify as a student' })));
  await run(() => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(app.getPathnameWithParams()).toBe('/partners/1/view?benefitId=2');
});

it.each(['/verify', '/webview/x'])('disturbs nobody who is busy at %s', async (path) => {
  const app = await startAs(`gil at ${path}`, expired, '/');
  await run(() => router.back());
  await run(() => router.push(path));
  await run(() => useMemberScopedGraduatedModalStore.getState().setShowWillBecomeGradModal(true));
  expect(app.getPathname()).toBe(path);
});

it('asks about the end of student status once, and again as soon as the member wants something new', async () => {
  openHome.mockClear();
  const app = await startAs('eve', expired, '/');
  expect(app.getPathname()).toBe('/graduate-flow');

  await run(() => router.back());
  await run(() => router.push('/webview/x'));
  await run(() => router.back());
  expect(app.getPathname()).toBe('/');
  await run(() => router.push('/support'));
  await run(() => router.push(OFFER)); // in a main group of its own
  expect(app.getPathname()).toBe(OFFER);
  await run(() => router.dismissAll());
  expect(app.getPathname()).toBe('/');

  await run(() => useMemberScopedGraduatedModalStore.getState().setShowWillBecomeGradModal(true));
  expect(app.getPathname()).toBe('/graduate-flow');
  expect(openHome).toHaveBeenCalledTimes(1);
});

it('opens the journey after the question about the status, when both are due', async () => {
  steer({ flags: { OnboardingFlowExistingUsers: true } });
  signIn('hal');
  await useMemberScopedOnboardingFlowStore.persist.rehydrate();
  const app = await startAs('hal', expiring, '/');
  expect(app.getPathname()).toBe('/graduate-flow');
  await run(() => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(app.getPathname()).toBe('/onboarding-journey');
  await run(() => steer({ flags: { OnboardingFlowExistingUsers: false } }));
});

const JOURNEY = '/onboarding-journey';
const pressSomething = () => useHomeTouches.setState(({ touches }) => ({ touches: touches + 1 }));

it.each([
  ['opens over the home tab, once', () => {}, [JOURNEY, '/', '/']],
  ['leaves who uses it alone until they come back there', pressSomething, ['/', JOURNEY, '/']],
  ['pulls nobody off an offer', () => router.push(OFFER), [OFFER, JOURNEY, '/']],
])('the journey %s', async (name, act, paths) => {
  signIn(name);
  await useMemberScopedOnboardingFlowStore.persist.rehydrate();
  const app = start('/', { 'GET account/account/member': { id: `id-${name}`, state: 'Verified' } });
  await run(act);
  await run(() => steer({ flags: { OnboardingFlowExistingUsers: true } })); // as late as on a slow line
  const visited = [app.getPathname()];
  while (visited.length < paths.length) {
    await run(() => router.push(OFFER));
    await run(() => router.dismissAll());
    visited.push(app.getPathname());
  }
  expect(visited).toEqual(paths);
  await run(() => steer({ flags: { OnboardingFlowExistingUsers: false } }));
});

it('asks nobody where that is switched off', async () => {
  const app = await startAs('hal', expired, '/', false);
  expect(app.getPathname()).toBe('/');
});
