import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { hrefToPath, toRouteParam, webViewHref } from '@/links';
import { checkAccount, useMemberScopedGraduatedModalStore } from '@/member';
import { featureFlags } from '@/platform/feature-flags';
import { opener } from '@/platform/opener';
import { steer } from '@/platform/stand-in';
import { segment } from '@/reporting';
import { aSecondLater } from '@/testing/aSecondLater';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { requests, sent, signIn } from '@/testing/services';

import { GraduateFlowScreen } from './GraduateFlowScreen';

const mockParams: { id?: string; returnHref?: string } = { returnHref: '/lists/summer' };
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useIsFocused: () => true,
  useLocalSearchParams: () => mockParams,
}));

const leave = jest.spyOn(router, 'dismissTo').mockImplementation(() => {});
const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const openBrowser = jest.spyOn(opener, 'open');
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const ACCOUNT = 'GET account/account/member';
const ELIGIBLE = 'GET account/v6.0/graduate/eligible';
const JOIN = 'POST account/v6.0/graduate/join';

const QUESTION = 'Your student status has expired';
const REVERIFY = 'Re-verify as a student';
const GREETING = /Welcome to Nexalume/;
const REFUSAL = 'Status not verified';
const FAILURE = /something went wrong/i;

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const eve = { id: 'id-eve', name: 'Eve', state: 'Expired', isGraduate: false, expires: inDays(-3) };
const expiring = { ...eve, state: 'Verified', expires: inDays(10.5) };
const student = { ...eve, state: 'Verified', expires: inDays(200) };
const graduate = { ...student, isGraduate: true };

beforeEach(() => jest.clearAllMocks());
afterEach(() => {
  steer({ flags: { 'reverification-modals': false, 'nexalume-fake-door-v2': 'off' } });
  delete mockParams.id;
});

const store = () => useMemberScopedGraduatedModalStore.getState();
const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));
/** All that can be read, from the top. */
const words = () => screen.getAllByText(/./).map(({ props }) => props.children);
const buttons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
const isBusy = (name: string) => screen.queryByRole('button', { name, busy: true }) !== null;
const countOf = (wanted: string) => requests.filter((request) => request === wanted).length;
const joins = () => countOf(JOIN);
let member = 0;

/** Each time somebody else, with nothing seen or decided yet. */
async function open(world: World) {
  const name = `eve${member++}`;
  signIn(name);
  await useMemberScopedGraduatedModalStore.persist.rehydrate();
  await renderScreen(<GraduateFlowScreen />, { member: name, ...world });
  leave.mockClear(); // without an account there is nothing to ask
}

async function keepSaving() {
  await press('Keep saving after you graduate');
  await settle();
}

it('makes an eligible member a graduate, once, however slow the services are', async () => {
  const held = () => {
    let answer = () => {};
    return { isAnswered: new Promise<void>((resolve) => (answer = resolve)), answer: () => answer() };
  };
  const [eligibility, freshAccount] = [held(), held()];
  await open({
    answers: {
      [ACCOUNT]: () => (joins() > 0 ? freshAccount.isAnswered.then(() => graduate) : eve),
      [ELIGIBLE]: () => eligibility.isAnswered.then(() => ({ eligible: true })),
      [JOIN]: {},
    },
    held: 1,
  });
  act(() => store().setHasSeenGraduatedModal(true)); // of an earlier time as a graduate
  await press('Keep saving after you graduate');
  aSecondLater();
  await press('Keep saving after you graduate');
  eligibility.answer();
  await settle(1);
  expect(screen.getByText(QUESTION)).toBeTruthy();
  expect(isBusy('Keep saving after you graduate')).toBe(true);
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull(); // it has to be answered
  freshAccount.answer();
  await settle();
  expect(screen.getByText(GREETING)).toBeTruthy();
  expect([countOf(ELIGIBLE), joins()]).toEqual([1, 1]);
  expect(sent.find(({ method }) => method === 'post')?.headers.Authorization).toBe('Bearer token');
  await press('Thanks');
  await settle(); // the account is asked for once more
  expect(leave).toHaveBeenCalled();
});

it.each([
  ['a member who isn’t eligible', { [ELIGIBLE]: 409 }, REFUSAL, true],
  ['one of whom the join says so', { [ELIGIBLE]: { eligible: true }, [JOIN]: 409 }, REFUSAL, true],
  ['one for whom the service fails', { [ELIGIBLE]: 500 }, FAILURE, false],
  ['one of whom it says nothing', { [ELIGIBLE]: {} }, FAILURE, false],
  ['one who has joined but stays a student', { [ELIGIBLE]: { eligible: true }, [JOIN]: {} }, FAILURE, false],
])('lets %s go, and asks again only who was failed', async (_, answers, text, isStuck) => {
  await open({ answers: { [ACCOUNT]: eve, ...answers } });
  await keepSaving();
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByText(/isn’t eligible/)).toHaveLength(isStuck ? 1 : 0);
  await press('Contact us');
  expect(openBrowser).toHaveBeenCalledWith(`${WEB_BASE_URL}/support`);
  expect(leave).not.toHaveBeenCalled();
  await press('Close');
  expect(leave).toHaveBeenCalled();
  expect(store()).toMatchObject({ hasUserBecomeStuck: isStuck, expiryAlertsDisabled: isStuck });
});

it('lets a new graduate go without a word when only their fresh account can’t be had', async () => {
  await open({ answers: { [ACCOUNT]: () => (joins() > 0 ? 500 : eve), [ELIGIBLE]: { eligible: true }, [JOIN]: {} } });
  await keepSaving();
  expect(leave).toHaveBeenCalled();
  expect(screen.queryByText(FAILURE)).toBeNull();
});

it.each([
  ['here', keepSaving, 'Thanks'],
  ['on another screen', async () => act(() => store().setShowWillBecomeGradModal(true)), 'Close'],
])('makes nobody a graduate who is still a student and decides %s, nor asks them again', async (_, decide, end) => {
  steer({ flags: { 'reverification-modals': true } });
  await open({ answers: { [ACCOUNT]: expiring, [ELIGIBLE]: { eligible: true }, [JOIN]: {} } });
  expect(store().lastSeenReverifyModalDate).toBeDefined(); // who closes the app now isn't asked at its next start
  expect(words()).toEqual([
    'Days left on your student status: 10',
    'Keep your student discounts',
    'Confirm your student status again to keep full access to all Quorvex offers.',
    REVERIFY,
    'After you graduate, get huge discounts with Nexalume',
    'Get offers for your next chapter after you graduate. The savings just keep coming!',
    'Keep saving after you graduate',
  ]);
  await decide();
  expect(screen.getByText(/automatically switch to graduate status/)).toBeTruthy();
  expect(joins()).toBe(0);
  await press(end);
  expect(leave).toHaveBeenCalled();
});

it.each([
  ['a new graduate', graduate],
  ['a student who will become one', student],
])('tells %s once what that brings, and stays open behind it', async (_, account) => {
  await open({ answers: { [ACCOUNT]: account } });
  act(() => store().setShowWillBecomeGradModal(true));
  expect(words()[0]).toBe('Enjoy your next chapter after graduation!');
  await press('Explore Nexalume');
  expect(push).toHaveBeenCalledWith(webViewHref(`${WEB_BASE_URL}/graduate/download`, { title: 'About Nexalume' }));
  expect(store()).toMatchObject({ hasSeenGraduatedModal: true, showWillBecomeGradModal: false });
  expect(leave).not.toHaveBeenCalled();
});

it.each([
  ['leads on who has verified again', eve, student, 1],
  ['leads on who had no end date before', { ...eve, expires: null }, student, 1],
  ['asks again who comes back without', eve, eve, 0],
])('%s', async (_, before, after, departures) => {
  steer({ flags: { 'nexalume-fake-door-v2': 'version-a' } }); // not a matter for who has just verified again
  let account: object = before;
  let arrive = () => {};
  await open({ answers: { [ACCOUNT]: () => account } });
  await press(REVERIFY);
  const returnHref = toRouteParam('/(onboarding)/graduate-flow?returnHref=%252Flists%252Fsummer');
  expect(push).toHaveBeenCalledWith({ pathname: '/verify', params: { action: 'reverify', returnHref } });
  account = new Promise<object>((resolve) => (arrive = () => resolve(after)));
  await act(async () => void checkAccount()); // as the verification pages do when they are left
  expect(isBusy(REVERIFY)).toBe(true); // until it's known what came of it
  arrive();
  await settle();
  expect(leave).toHaveBeenCalledTimes(departures);
  if (departures === 0) expect(await screen.findByText(REVERIFY)).toBeTruthy();
});

it('waits for a slow answer, but not for one that never comes', async () => {
  await open({ answers: { [ACCOUNT]: eve, [ELIGIBLE]: () => new Promise(() => {}) }, held: 1 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await press('Keep saving after you graduate');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText(QUESTION)).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(screen.getByText(FAILURE)).toBeTruthy();
});

it('lets a member try again when the join has failed, and go when it fails again', async () => {
  await open({ answers: { [ACCOUNT]: eve, [ELIGIBLE]: { eligible: true }, [JOIN]: 500 } });
  await keepSaving();
  await press('Close');
  expect(screen.getByText(QUESTION)).toBeTruthy();
  await keepSaving();
  await press('Close');
  expect(leave).toHaveBeenCalled();
});

it.each([
  ['version-a', '£4 per month', 'monthly'],
  ['version-b', '14 days free', 'monthly'],
  ['version-b', '£19 first year', 'annual'],
  ['version-c', 'Annual: £19 first year', 'annual'],
])('%s of the paid-plan test records the plan for %s, and asks no service for it', async (variant, price, plan) => {
  const count = jest.spyOn(featureFlags, 'track');
  steer({ flags: { 'nexalume-fake-door-v2': variant } });
  mockParams.id = 'subscribe';
  await open({ answers: { [ACCOUNT]: graduate } });
  const chosen = async () => {
    trackEvent.mockClear();
    await press('Subscribe now');
    return trackEvent.mock.calls.map(([{ contentName }]) => contentName);
  };
  await act(() => fireEvent.press(screen.getByText(price)));
  expect(within(screen.getByRole('radio', { checked: true })).getByText(price)).toBeTruthy();
  expect(await chosen()).toEqual([`Subscribe now:nexalume-${plan}`]);
  expect(count).toHaveBeenCalledWith('nexalume-fake-door-subscribed');
  expect(requests.filter((request) => request.startsWith('POST'))).toEqual([]);

  await press('Ok, thanks');
  expect(leave).toHaveBeenCalledWith('/lists/summer', expect.anything());
  expect(store()).toMatchObject({ hasSeenGraduateFakeDoorModal: true, hasSeenGraduatedModal: true });
});

it.each([
  ['a graduate', graduate, 'Don’t lose your Quorvex Nexalume benefits', ['Subscribe to save', 'Reverify as a student']],
  ['a student', student, 'It’s time to reverify your student status', ['Reverify', 'Subscribe to save']],
])('the test offers %s first what suits them, and both ways work', async (_, account, title, offers) => {
  steer({ flags: { 'nexalume-fake-door-v2': 'version-a' } });
  const choose = jest.spyOn(router, 'setParams').mockImplementation(() => {});
  await open({ answers: { [ACCOUNT]: account } });
  expect(words()[0]).toBe(title);
  expect(buttons()).toStrictEqual(offers);
  for (const offer of offers) await press(offer);
  expect(choose).toHaveBeenCalledWith({ id: 'subscribe' });
  expect(hrefToPath(push.mock.lastCall?.[0] ?? '')).toContain('/verify?action=reverify');
});

it('asks who wouldn’t pay for their reasons, and tells them that they needn’t', async () => {
  steer({ flags: { 'nexalume-fake-door-v2': 'version-a' } });
  mockParams.id = 'subscribe';
  await open({ answers: { [ACCOUNT]: graduate } });
  expect(buttons()).toStrictEqual(['Subscribe now', 'No, thanks']);
  await press('No, thanks');
  expect(words()[0]).toBe('What’s holding you back?');
  await press('Share feedback'); // nothing to share yet
  const [cost, benefits] = ['It’s too expensive', "I'm unclear on the Nexalume benefits"] as const;
  for (const reason of [cost, benefits, cost]) await act(() => fireEvent.press(screen.getByText(reason)));
  expect(screen.getByRole('checkbox', { checked: true }).props.accessibilityLabel).toBe(benefits);
  trackEvent.mockClear();
  await press('Share feedback');
  expect(trackEvent.mock.calls.map(([{ contentName }]) => contentName)).toEqual([`share feedback:${benefits}`]);
  expect(screen.getByText('Thank you for your feedback!')).toBeTruthy();
  expect(buttons()).toStrictEqual(['Ok, thanks']);
  await press('Ok, thanks');
  expect(leave).toHaveBeenCalled();
});
