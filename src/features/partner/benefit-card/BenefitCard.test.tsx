import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { aSecondLater } from '@/testing/aSecondLater';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, requests, sent, signIn, uuid } from '@/testing/services';
import { hrefToPath } from '@/links';
import { useAppStatsStore } from '@/logging';
import { useAuthStore, useGetMemberAccount } from '@/member';
import { appState } from '@/platform/app-state';
import { recorded, steer } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { useOpenBenefit } from '../access/useOpenBenefit';
import { BenefitCard } from './BenefitCard';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
jest.spyOn(appState, 'current').mockReturnValue('active');
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const ACCESS = 'POST perks/access/shoes/online';
const DETAILS = `GET market/GB/benefits/${uuid('e', 1)}/access-details`;
const ACTIONS = 'GET cms/api/custom-benefit-actions';
const code = { perkType: 3, code: 'C-1', url: 'https://shop.quorvex.localhost/a', canReissue: true };
const world = {
  [DETAILS]: { additionalInfo: 'One each', instructions: 'Ask at {host}' },
  [ACTIONS]: { docs: [] },
  [ACCESS]: code,
};
const silence = () => new Promise<never>(() => {});

interface Props {
  isExpanded?: boolean;
  /** What the benefit has beside the usual. */
  fields?: object;
}

function Card({ isExpanded = true, fields }: Props) {
  const benefit = aBenefit(1, { content: { subdomain: 'shoes' }, ...fields });
  const { id, partnerId, type, channel } = benefit;
  const open = isExpanded ? { benefitId: id, benefit } : { benefitId: '', benefit: undefined };
  const opened = useOpenBenefit({ ...open, partnerId, isShown: isExpanded });
  return (
    <BenefitCard
      {...{ id, partnerId, type, channel }}
      title="Shoes"
      benefitImage=""
      tags={[{ text: '9 days', backgroundColor: 'white' }]}
      saveable={undefined}
      host="Harbour"
      opened={isExpanded ? opened : undefined}
      onPress={() => {}}
      onTermsAndConditionsPress={() => {}}
    />
  );
}

const open = (answers: World['answers'] = {}, { fields, ...more }: Omit<World, 'answers'> & Props = {}) =>
  renderScreen(<Card fields={fields} />, { answers: { ...world, ...answers }, member: 'ada', ...more });

async function turn(isExpanded: boolean) {
  screen.rerender(<Card isExpanded={isExpanded} />);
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
  useAuthStore.setState({ userIsVerified: true });
  useAppStatsStore.setState({ timesUserOpenedApp: 3, numberOfPerksTriggered: 0 });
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
  // Nothing that can't be seen may take the focus.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  expect(asked()).toEqual([false]);
  await turn(true);
  expect(asked()).toEqual([false, false]);
  expect(events()).toHaveLength(6);

  expect(calls('store review')).toEqual([]);
  await turn(false);
  await turn(true);
  expect(calls('store review')).not.toEqual([]); // whoever comes a third time likes the app
});

it('waits for the member to sign in, and goes on by itself', async () => {
  await open({}, { member: undefined });
  await press('Start saving with Quorvex');
  expect(push).toHaveBeenCalledWith({ pathname: '/(onboarding)/login', params: {} });
  expect(asked()).toEqual([]);
  await act(async () => signIn('ada'));
  await settle();
  expect(screen.getByText('C-1')).toBeTruthy();
});

/** The app knows the account before any card opens. */
function CardOfMember() {
  useGetMemberAccount();
  return <Card />;
}

it.each([
  ['a member who has never proved their status', 'Registered', 'Verify your account', '/verify?action=verify'],
  ['one whose status has ended', 'Expired', 'Verify your account', '/verify?action=reverify'],
  ['one who may not have this offer', 'Verified', 'Discover more offers with Quorvex', '/'],
])('leads %s on, and keeps the way back to the offer', async (_, state, button, path) => {
  useAuthStore.setState({ userIsVerified: state === 'Verified' });
  const answers = {
    'GET account/account/member': { id: 'ada', state },
    [ACCESS]: { restricted: true, restriction: 8 },
  };
  await renderScreen(<CardOfMember />, { answers: { ...world, ...answers }, member: 'ada' });
  push.mockClear();
  await press(button);
  expect(push.mock.calls.map(([href]) => hrefToPath(href))).toEqual([path]);
});

describe('"Try again"', () => {
  it.each([
    ['keeps the member’s code after a refusal', 500, '[4.PERK_ACCESS_ERROR.500]', false],
    ['asks for another one after an answer that isn’t one', { code: 5 }, '[4.PERK_ACCESS_ERROR.UNKNOWN]', true],
    ['asks for another one when there was none', { ...code, code: '' }, '[5.PERK_ACCESS_FAILURE.OUT_OF_CODES.3]', true],
  ])('%s', async (_, answer, shown, forceNew) => {
    const answers = [answer, code];
    await open({ [ACCESS]: () => answers.shift()! });
    expect(screen.getByText(shown)).toBeTruthy();
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    expect(asked()).toEqual([false, forceNew]);
  });

  it('looks for the details that are missing', async () => {
    let details: number | object = 404;
    await open({ [DETAILS]: () => details });
    expect(screen.getByText('[1.MISSING_DATA]')).toBeTruthy();
    details = {};
    await press('Try again');
    expect(screen.getByText('C-1')).toBeTruthy();
    expect(asked()).toEqual([false]);
  });
});

it.each([
  ['an editors’ service that is silent', { [ACTIONS]: silence }, 1],
  ['one that fails', { [ACTIONS]: 500 }, 0],
  ['details that can’t be had', { [DETAILS]: 500 }, 0],
])('shows the code in spite of %s', async (_, answers, held) => {
  await open(answers, { held });
  expect(screen.getByText('C-1')).toBeTruthy();
});

it('puts texts that come late where they don’t push the button away', async () => {
  let arrive = (_: object) => {};
  await open({ [DETAILS]: () => new Promise<object>((resolve) => (arrive = resolve)) }, { held: 1 });
  await screen.findByText('C-1', undefined, { timeout: 3000 });
  arrive({ additionalInfo: 'One each' });
  await settle();
  const page = JSON.stringify(screen.toJSON());
  expect(page.indexOf('One each')).toBeGreaterThan(page.indexOf('Copy'));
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
])('asks to try again when %s refuses, and then opens the shop', async (_, device, timesOpened) => {
  await open();
  steer({ device });
  await press('Copy');
  expect(screen.getByText('Try again now or later')).toBeTruthy();
  expect(calls('opener')).toHaveLength(timesOpened);
  expect(JSON.stringify(calls('crash reporting'))).not.toContain('auth=token');
  await screen.findByText('Copy');
  steer({ device: { clipboard: 'works', opener: 'works' } });
  aSecondLater();
  await press('Copy');
  expect(calls('opener')).toHaveLength(timesOpened + 1);
});

describe('another code', () => {
  let number: number;
  const next = () => ({ ...code, code: `C-${number++}`, canReissueOn: '2026-01-01T00:00:00Z' });
  beforeEach(() => (number = 1));

  it('takes the place of the first when the member asks for it', async () => {
    await open({ [ACCESS]: next });
    await press('Get a new code');
    expect(screen.getByTestId('benefit-code')).toHaveTextContent('C-2');
    expect(asked()).toEqual([false, true]);
  });

  it('is for another member who signs in over the open card', async () => {
    await open({ [ACCESS]: next });
    await act(async () => signIn('ben'));
    await settle();
    expect(screen.getByTestId('benefit-code')).toHaveTextContent('C-2');
    expect(asked()).toEqual([false, false]);
  });
});

it.each([
  ['shoes', 'leads to a screen of the app', 1],
  ['hats', 'leaves other shops to the browser', 0],
])('an editors’ action for %s %s', async (subdomain, _, screens) => {
  const landing = `${WEB_BASE_URL}/GB/en-GB/lists/shoes`;
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ status: 200, url: landing, headers: new Headers() } as Response);
  push.mockClear();
  await open({
    [ACTIONS]: { docs: [{ actions: [{ subdomain, action: 'open-in-app' }] }] },
    [ACCESS]: { perkType: 2, url: 'https://shop.example/a' },
  });
  await press('Activate discount');
  expect(push.mock.calls).toEqual(Array(screens).fill(['/lists/shoes']));
  expect(calls('opener')).toHaveLength(1 - screens);
});

describe('an offer', () => {
  const OFFER = 'POST perks/app/v6.0/offers/access';

  it('leads to the identity card at the till', async () => {
    await open({ [OFFER]: { offerType: 2, result: 1 } }, { fields: { type: 'offer' } });
    await press('Show Quorvex iD');
    expect(push).toHaveBeenLastCalledWith('/id-card-modal');
    expect(JSON.parse(sent.find(({ method }) => method === 'post')?.data)).toEqual({ OfferId: uuid('e', 1) });
  });

  it('that has ended says so, and gives no code', async () => {
    await open(
      { [OFFER]: { offerType: 1, result: 1, code: 'C-1' } },
      { fields: { type: 'offer', endDate: '2026-01-01' } },
    );
    expect(screen.getByText('This offer has expired')).toBeTruthy();
    expect(requests).not.toContain(OFFER);
  });
});
