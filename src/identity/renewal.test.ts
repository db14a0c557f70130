import NetInfo from '@react-native-community/netinfo';

import { happen, recorded } from '@/platform/stand-in';

import { clearCredentials } from './credentials';
import { initialise } from './renewal';
import { refusedRenewal, renewalOf, signIn } from '@/testing/members';
import { useAuth0Store } from './useAuth0Store';

jest.mock('@/config', () => {
  process.env.EXPO_PUBLIC_IDENTITY_FORMER_CLIENT_IDS = 'client-2019,';
  return jest.requireActual('@/config');
});

const provider = jest.spyOn(global, 'fetch');
const followNetwork = jest.mocked(NetInfo.addEventListener);

const setNetwork = (isConnected: boolean | null) => followNetwork.mock.lastCall?.[0]({ isConnected } as never);
const setAppState = (state: string) => happen('appstate', { state });
const reports = () => recorded.filter(({ call }) => call === 'captureException');

let stop = () => {};
async function start(lastsS: number) {
  await signIn('ada', { lastsS });
  useAuth0Store.setState({ isLoading: true });
  stop = await initialise();
}

beforeEach(async () => {
  jest.useFakeTimers();
  provider.mockReset().mockImplementation(async () => renewalOf('ada'));
  recorded.splice(0);
  await clearCredentials();
});
afterEach(() => stop());

it.each([
  ['knows at once who is signed in', 'tokens that last', 700, false],
  ['waits for new tokens', 'some that end soon', 500, true],
  ['knows at once that nobody is', 'none', undefined, false],
])('a start %s with %s', async (_, __, lastsS, isWaiting) => {
  if (lastsS) await signIn('ada', { lastsS });
  useAuth0Store.setState({ isLoading: true });
  const started = initialise();
  expect(useAuth0Store.getState()).toMatchObject({ isLoading: isWaiting, quorvex_id: lastsS ? 'id-ada' : null });
  stop = await started;
  expect(useAuth0Store.getState().isLoading).toBe(false);
});

it('renews nine minutes before the token ends, again and again', async () => {
  let issue = 2;
  provider.mockImplementation(async () => renewalOf('ada', { lastsS: 610, issue: issue++ }));
  await start(610);
  await jest.advanceTimersByTimeAsync(69_000);
  expect(provider).toHaveBeenCalledTimes(0);
  await jest.advanceTimersByTimeAsync(2000);
  expect(provider).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(71_000);
  expect(provider).toHaveBeenCalledTimes(2);
});

it('renews a token in time that lasts longer than a timer can', async () => {
  await start(60 * 86_400);
  await jest.advanceTimersByTimeAsync((60 * 86_400 - 530) * 1000);
  expect(provider).toHaveBeenCalledTimes(1);
});

it.each([
  ['the app comes back', () => setAppState('background'), () => setAppState('active')],
  ['the network comes back', () => setNetwork(false), () => setNetwork(true)],
  ['it does after a moment of doubt', () => [false, null].forEach(setNetwork), () => setNetwork(true)],
])('tries again when %s', async (_, leave, comeBack) => {
  provider.mockRejectedValue(new TypeError('Failed to fetch'));
  await start(100);
  await jest.advanceTimersByTimeAsync(1000);
  provider.mockReset().mockImplementation(async () => renewalOf('ada'));
  comeBack();
  await jest.advanceTimersByTimeAsync(0);
  expect(provider).not.toHaveBeenCalled();
  leave();
  comeBack();
  await jest.advanceTimersByTimeAsync(0);
  expect(provider).toHaveBeenCalledTimes(1);
  expect(reports()).toHaveLength(0);
});

it('opens the app after three seconds without an answer, and takes the answer when it comes', async () => {
  let answer = (_: Response) => {};
  provider.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  void start(100);
  await jest.advanceTimersByTimeAsync(2900);
  expect(useAuth0Store.getState().isLoading).toBe(true);
  await jest.advanceTimersByTimeAsync(200);
  expect(useAuth0Store.getState()).toMatchObject({ isLoading: false, quorvex_id: 'id-ada' });
  answer(refusedRenewal());
  await jest.advanceTimersByTimeAsync(0);
  expect(useAuth0Store.getState().quorvex_id).toBeNull();
});

it('reports a refused renewal, without a token in it', async () => {
  provider.mockImplementation(async () => refusedRenewal());
  await start(100);
  expect(reports()).toHaveLength(1);
  expect(reports()[0]?.args).toMatchObject({
    tags: { lastMethod: 'init.ertft', tokenHasExpired: false },
    extra: { type: 'RENEW_FAILED', quorvex_id: 'id-ada' },
  });
  expect(JSON.stringify(reports())).not.toContain('e30.');
});

it.each([
  ['lets go of a member whose tokens an earlier release got, as nobody renews them any more', 'client-2019', null],
  ['keeps a member whose tokens are refused for any other reason', 'client-2026', 'id-ada'],
])('%s', async (_, client, memberAfter) => {
  const answer = `{"error":"unauthorized_client","error_description":"The token belongs to ${client}."}`;
  provider.mockImplementation(async () => new Response(answer, { status: 403 }));
  await start(100);
  expect(useAuth0Store.getState().quorvex_id).toBe(memberAfter);
  expect(reports()).toHaveLength(1);
});
