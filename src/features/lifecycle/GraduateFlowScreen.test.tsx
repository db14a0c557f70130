import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { useMemberScopedGraduatedModalStore } from '@/member';
import { featureFlags } from '@/platform/feature-flags';
import { steer } from '@/platform/stand-in';
import { segment } from '@/reporting';
import { aSecondLater } from '@/testing/aSecondLater';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { requests, signIn } from '@/testing/services';

import { GraduateFlowScreen } from './GraduateFlowScreen';

const mockParams: { id?: string; returnHref?: string } = { returnHref: '/lists/summer' };
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => mockParams,
}));

const leave = jest.spyOn(router, 'dismissTo').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const ACCOUNT = 'GET account/account/member';
const ELIGIBLE = 'GET account/v6.0/graduate/eligible';
const JOIN = 'POST account/v6.0/graduate/join';

const QUESTION = 'Your student status has expired';
const GREETING = /Welcome to Nexalume/;
const REFUSAL = 'Status not verified';
const FAILURE = /something went wrong/i;

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const eve = { id: 'id-eve', name: 'Eve', state: 'Expired', isGraduate: false, expires: inDays(-3) };

const store = () => useMemberScopedGraduatedModalStore.getState();
const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));
const joins = () => requests.filter((request) => request === JOIN).length;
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
  const graduate = { ...eve, state: 'Verified', isGraduate: true, expires: inDays(365) };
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
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull(); // it has to be answered
  freshAccount.answer();
  await settle();
  expect(screen.getByText(GREETING)).toBeTruthy();
  expect(joins()).toBe(1);
  await press('Thanks');
  expect(leave).toHaveBeenCalled();
});

it.each([
  ['a member who isn’t eligible', { [ELIGIBLE]: 409 }, REFUSAL, true],
  ['one of whom the join says so', { [ELIGIBLE]: { eligible: true }, [JOIN]: 409 }, REFUSAL, true],
  ['one for whom the service fails', { [ELIGIBLE]: 500 }, FAILURE, false],
  ['one of whom it says nothing', { [ELIGIBLE]: {} }, FAILURE, false],
])('lets %s go, and asks again only who was failed', async (_, answers, text, isStuck) => {
  await open({ answers: { [ACCOUNT]: eve, ...answers } });
  await keepSaving();
  expect(screen.getByText(text)).toBeTruthy();
  expect(leave).not.toHaveBeenCalled();
  await press('Close');
  expect(leave).toHaveBeenCalled();
  expect(store().hasUserBecomeStuck).toBe(isStuck);
});

it.each([
  ['here', keepSaving],
  ['on another screen', async () => act(() => store().setShowWillBecomeGradModal(true))],
])('makes nobody a graduate who is still a student and decides %s, nor asks them again', async (_, decide) => {
  steer({ flags: { 'reverification-modals': true } });
  const expiring = { ...eve, state: 'Verified', expires: inDays(10) };
  await open({ answers: { [ACCOUNT]: expiring, [ELIGIBLE]: { eligible: true }, [JOIN]: {} } });
  expect(store().lastSeenReverifyModalDate).toBeDefined(); // who closes the app now isn't asked at its next start
  await decide();
  expect(joins()).toBe(0);
  await press('Thanks');
  expect(leave).toHaveBeenCalled();
  screen.unmount();
  steer({ flags: { 'reverification-modals': false } });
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
  screen.unmount();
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
  ['version-a', '£4 per month'],
  ['version-b', '14 days free'],
  ['version-c', 'Monthly: £4'],
])('%s of the paid-plan test records the plan, and asks no service for it', async (variant, monthly) => {
  const count = jest.spyOn(featureFlags, 'track');
  steer({ flags: { 'nexalume-fake-door-v2': variant } });
  mockParams.id = 'subscribe';
  await open({ answers: { [ACCOUNT]: { ...eve, state: 'Verified', isGraduate: true, expires: inDays(200) } } });
  const chosen = async () => {
    trackEvent.mockClear();
    await press('Subscribe now');
    return trackEvent.mock.calls.map(([{ contentName }]) => contentName);
  };
  await act(() => fireEvent.press(screen.getByText(monthly)));
  expect(await chosen()).toEqual(['Subscribe now:nexalume-monthly']);
  expect(count).toHaveBeenCalledWith('nexalume-fake-door-subscribed');
  expect(requests.filter((request) => request.startsWith('POST'))).toEqual([]);

  await press('Ok, thanks');
  expect(leave).toHaveBeenCalledWith('/lists/summer', expect.anything());
  expect(store()).toMatchObject({ hasSeenGraduateFakeDoorModal: true, hasSeenGraduatedModal: true });
  screen.unmount();
  steer({ flags: { 'nexalume-fake-door-v2': 'off' } });
  delete mockParams.id;
});
