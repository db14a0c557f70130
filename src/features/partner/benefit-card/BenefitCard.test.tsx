import { QueryClientProvider, onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { aBenefit, sent, serve, signIn, uuid } from '@/testing/services';
import { ThemeProvider } from '@/design-system';
import { useAppStatsStore } from '@/logging';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';
import { appState } from '@/platform/app-state';
import { recorded, steer } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { BenefitCard } from './BenefitCard';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
jest.spyOn(appState, 'current').mockReturnValue('active');
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const phone = { frame: { x: 0, y: 0, width: 400, height: 900 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const settle = (ms = 50) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

const id = uuid('e', 1);
const ACCESS = 'POST perks/access/shoes/online';
const DETAILS = `GET market/GB/benefits/${id}/access-details`;
const code = { perkType: 3, code: 'C-1', url: 'https://shop.quorvex.localhost/a', canReissue: true };
const world = {
  [`GET market/GB/benefits/${id}`]: aBenefit(1, { content: { subdomain: 'shoes' } }),
  [DETAILS]: { positiveKeyTerms: ['Fast'], instructions: 'Ask at {host}' },
  'GET cms/api/custom-benefit-actions': { docs: [] },
  [ACCESS]: code,
};

const card = (isExpanded: boolean) => (
  <SafeAreaProvider initialMetrics={phone}>
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <BenefitCard
          id={id}
          partnerId={uuid('a', 1)}
          title="Shoes"
          benefitImage=""
          tags={[]}
          host="Harbour"
          isExpanded={isExpanded}
          onPress={() => {}}
          onTermsAndConditionsPress={() => {}}
        />
      </ThemeProvider>
    </QueryClientProvider>
  </SafeAreaProvider>
);

async function open(answers: Parameters<typeof serve>[0] = {}) {
  serve({ ...world, ...answers });
  render(card(true));
  await settle();
}

async function turn(isExpanded: boolean) {
  screen.rerender(card(isExpanded));
  await settle();
}

async function press(text: string) {
  fireEvent.press(screen.getByText(text));
  await settle();
}

/** Whether each request for access asked for another code. */
const asked = () => sent.filter(({ url }) => url?.includes('/access/')).map(({ data }) => JSON.parse(data).forceNew);
const events = () => trackEvent.mock.calls.map(([{ eventName }]) => eventName);
const calls = (service: string) => recorded.filter((record) => record.service === service).map(({ args }) => args);

beforeEach(() => {
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  useAppStatsStore.setState({ numberOfPerksTriggered: 0 });
  steer({ device: { clipboard: 'works', opener: 'works' } });
  trackEvent.mockClear();
  recorded.splice(0);
});
afterEach(() => onlineManager.setOnline(true));

it('asks for the code when it opens, drops it when it closes, and reports each reveal once', async () => {
  await open();
  expect(screen.getByText('C-1')).toBeTruthy();
  expect(screen.getByText('Ask at Harbour')).toBeTruthy();
  expect(events()).toEqual(['Perk Accessed', 'Perk Viewed', 'Perk Revealed']);
  expect(useAppStatsStore.getState().numberOfPerksTriggered).toBe(1);

  await turn(false);
  expect(screen.queryByText('C-1')).toBeNull();
  expect(asked()).toEqual([false]);
  await turn(true);
  expect(asked()).toEqual([false, false]);
  expect(events()).toHaveLength(6);
});

it('waits for the member to sign in, and goes on by itself', async () => {
  signIn(null);
  useAuthStore.setState({ userIsVerified: true });
  await open();
  await press('Start saving with Quorvex');
  expect(push).toHaveBeenCalledWith({ pathname: '/(onboarding)/login', params: {} });
  expect(asked()).toEqual([]);
  await act(async () => signIn('ada'));
  await settle();
  expect(screen.getByText('C-1')).toBeTruthy();
});

describe('"Try again"', () => {
  it('looks for what is missing, without using up a code', async () => {
    let details: number | object = 404;
    await open({ [DETAILS]: () => details });
    expect(screen.getByText('[1.MISSING_DATA]')).toBeTruthy();
    await press('Try again');
    expect(asked()).toEqual([]);
    details = {};
    await settle(1000); // Buttons take no second press before.
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    expect(asked()).toEqual([false]);
  });

  it.each([
    ['a refusal', 500, '[4.PERK_ACCESS_ERROR.500]'],
    ['an answer that isn’t one', { code: 5 }, '[4.PERK_ACCESS_ERROR.UNKNOWN]'],
    ['the last code gone', { ...code, code: '' }, '[5.PERK_ACCESS_FAILURE.OUT_OF_CODES.3]'],
  ])('asks for another code after %s', async (_, answer, shown) => {
    const answers = [answer, code];
    await open({ [ACCESS]: () => answers.shift()! });
    expect(screen.getByText(shown)).toBeTruthy();
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    expect(asked()).toEqual([false, true]);
  });
});

it('needs nothing of the editors to show a code', async () => {
  await open({ 'GET cms/api/custom-benefit-actions': 500 });
  expect(screen.getByText('C-1')).toBeTruthy();
});

it('doesn’t wait for a connection', async () => {
  await open({ [ACCESS]: 503 });
  await turn(false);
  onlineManager.setOnline(false);
  await turn(true);
  expect(screen.getByText('[4.PERK_ACCESS_ERROR.503]')).toBeTruthy();
});

it('copies the code and then opens the shop', async () => {
  await open();
  await press('Copy');
  expect(calls('clipboard')).toEqual([{ text: 'C-1' }]);
  expect(calls('opener')).toEqual([{ address: 'https://shop.quorvex.localhost/a?auth=…' }]);
});

it.each([
  ['the clipboard', { clipboard: 'fails' } as const, 0],
  ['the browser', { opener: 'fails' } as const, 1],
])('asks to try again when %s refuses', async (_, device, timesOpened) => {
  await open();
  steer({ device });
  await press('Copy');
  expect(screen.getByText('Try again now or later')).toBeTruthy();
  expect(calls('opener')).toHaveLength(timesOpened);
  expect(JSON.stringify(calls('crash reporting'))).not.toContain('auth=token');
  await settle(800);
  expect(screen.getByText('Copy')).toBeTruthy();
});
