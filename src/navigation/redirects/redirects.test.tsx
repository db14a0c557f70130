import { act } from '@testing-library/react-native';
import { type Href, Stack, router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { create } from 'zustand';

import { ThemeProvider } from '@/design-system';

import { useCampaignStore } from '../launch-links/useCampaignStore';
import { useDeferredLinkStore } from '../launch-links/useDeferredLinkStore';
import { usePendingLinkStore } from '../launch-links/usePendingLinkStore';
import { AppsFlyerRedirect } from './AppsFlyerRedirect';
import { BackOrHomeRedirect } from './BackOrHomeRedirect';
import { CampaignRedirect } from './CampaignRedirect';
import { DismissToRedirect } from './DismissToRedirect';
import { NavigateWithReturnHref } from './NavigateWithReturnHref';

const useRedirect = create<{ redirect: ReactNode }>(() => ({ redirect: null }));

/** Redirects stand beside the main screens, as at launch. */
const Main = () => (
  <>
    <Stack />
    {useRedirect().redirect}
  </>
);

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

beforeEach(() => useRedirect.setState({ redirect: null }));

let app: ReturnType<typeof renderRouter>;
const path = () => app.getPathname();

function start(initialUrl: string) {
  app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack />
        </ThemeProvider>
      ),
      '(main)/_layout': Main,
      '(main)/index': Page,
      '(main)/games': Page,
      '(main)/campaigns/[name]': Page,
      '(main)/partners/[id]/view': Page,
      '(main)/webview/[route]': Page,
      '(onboarding)/landing': Page,
      '(onboarding)/journey': Page,
      '(onboarding)/leaving': BackOrHomeRedirect,
    },
    { initialUrl },
  );
}

const run = (step: () => void) =>
  act(async () => {
    step();
    jest.advanceTimersByTime(50);
  });

const place = (redirect: ReactNode) => run(() => useRedirect.setState({ redirect }));

describe('a flow that comes in between', () => {
  const journey = <NavigateWithReturnHref href="/(onboarding)/journey?a=b" />;
  const returnHref = () => router.dismissTo(JSON.parse(screen.getByText(/returnHref/).props.children).returnHref);

  it.each([
    ['an offer', '/partners/1/view?benefitId=2&q=50%2525%20%2526', { id: '1', benefitId: '2', q: '50% &' }],
    [
      'a web page',
      `/webview/${encodeURIComponent(encodeURIComponent('https://a.b/c?d=%26&e=f'))}?title=T`,
      { route: 'https://a.b/c?d=%26&e=f', title: 'T' },
    ],
  ])('leads back to %s with all that it was opened with', async (_, address, params) => {
    start('/');
    await run(() => router.push(address));
    await place(journey);
    expect(path()).toBe('/journey');
    await run(returnHref);
    expect(JSON.parse(screen.getByText(/"/).props.children)).toEqual(params);
  });

  it('keeps nothing of a page that has closed', async () => {
    start('/landing');
    await run(() => router.push(`/webview/${encodeURIComponent('https://a.b/reset?token=secret')}`));
    await run(() => router.dismissTo('/'));
    await place(journey);
    expect(screen.getByText(/returnHref/).props.children).not.toContain('secret');
  });

  it('leads on to the link that it has interrupted, once', async () => {
    start('/');
    usePendingLinkStore.getState().setRoute({ pathname: '/games', params: { campaignName: 'x & y', title: 'T' } });
    await place(journey);
    expect(usePendingLinkStore.getState().route).toBeUndefined();
    await run(returnHref);
    expect(path()).toBe('/games');
    expect(screen.getByText('{"campaignName":"x & y","title":"T"}')).toBeTruthy();
    await act(async () => jest.advanceTimersByTime(2000));
    expect(screen.queryByText('Refresh')).toBeNull(); // it stands there still, and has nothing more to say
  });
});

it('opens the campaign page once in a run of the app', async () => {
  start('/');
  await place(<CampaignRedirect url="/(main)/campaigns/summer" />);
  expect(path()).toBe('/campaigns/summer');
  await run(() => router.back());
  await place(null);
  await place(<CampaignRedirect url="/(main)/campaigns/summer" />);
  expect(path()).toBe('/');
  await run(() => useCampaignStore.getState().setHasSeenCampaignOnLaunch(false));
  expect(path()).toBe('/campaigns/summer');
});

it('follows a deferred link only while the store holds one', async () => {
  start('/');
  const partner: Href = { pathname: '/partners/[id]/view', params: { id: '1', offerId: '2' } };
  await place(<AppsFlyerRedirect url={partner} />);
  expect(path()).toBe('/');
  await run(() => useDeferredLinkStore.getState().setRoute(partner));
  expect(screen.getByText('{"id":"1","offerId":"2"}')).toBeTruthy();
  expect(useDeferredLinkStore.getState()).toMatchObject({ route: undefined, routeAddedAt: expect.any(Number) });
  await run(() => router.back());
  expect(path()).toBe('/');
});

it('goes back, or home when nothing lies beneath', async () => {
  start('/games');
  await run(() => router.push('/leaving'));
  expect(path()).toBe('/games');
  await run(() => router.replace('/leaving'));
  expect(path()).toBe('/');
});

it('leaves for another screen, but closes none that lies above', async () => {
  start('/');
  await run(() => router.push('/journey'));
  await place(<DismissToRedirect href="/landing" />);
  expect(path()).toBe('/journey');
  await run(() => router.back());
  expect(path()).toBe('/landing');
});

it('offers a way out when a redirect leads nowhere', async () => {
  jest.spyOn(router, 'dismissTo').mockImplementation(() => {
    throw new Error('no such screen');
  });
  start('/');
  await place(<DismissToRedirect href="/landing" />);
  expect(screen.queryByText('Refresh')).toBeNull();
  await act(async () => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Refresh')).toBeTruthy();
});
