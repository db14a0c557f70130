import { onlineManager } from '@tanstack/react-query';
import { persistQueryClientSave } from '@tanstack/react-query-persist-client';
import { act, renderHook } from '@testing-library/react-native';

import { useAuthStore } from '@/member';
import { apiClient, queryClient, registerApiCredentialsResolver } from '@/network';
import { clientPersister, persistOptions } from '@/network/queries/persistence';
import { happen } from '@/platform/stand-in';
import { AppFrame, settle } from '@/testing/renderScreen';
import { requests, sent, serve, signIn } from '@/testing/services';

import { useGetCode } from './useGetCode';

const MINUTE = 60_000;
const onCodeExpired = jest.fn();

const until = (time: number) => ({
  valueToEncode: 'QXC.1',
  valueToDisplay: '1',
  displayUntil: new Date(time).toISOString(),
});

async function turnCard(answer: () => number | object, held = 0) {
  serve({ 'GET lookup/member/exchange-code': answer });
  signIn('ada');
  useAuthStore.setState({ userRegion: ' gb' });
  const { result } = renderHook(() => useGetCode({ onCodeExpired }), { wrapper: AppFrame });
  expect(queryClient.isFetching()).toBe(0);
  act(() => result.current.getCode());
  await settle(held);
  return result;
}

type Card = Awaited<ReturnType<typeof turnCard>>;

beforeAll(() => registerApiCredentialsResolver(async ({ scope }) => ({ accessToken: `token for ${scope}` })));
beforeEach(() => onCodeExpired.mockClear());

it('drops a code when its time is up, and gets another one for the next turn', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const card = await turnCard(() => until(Date.now() + MINUTE));
  expect(card.current.valueToEncode).toBe('QXC.1');
  expect(sent[0]?.headers).toMatchObject({
    'x-platform': 'App',
    'x-region': 'GB',
    Authorization: 'Bearer token for openid get:exchangecode',
  });
  act(() => jest.advanceTimersByTime(MINUTE));
  expect(card.current.valueToEncode).toBeUndefined();
  expect(onCodeExpired).toHaveBeenCalledTimes(1);
  act(() => card.current.getCode());
  await settle();
  expect(requests).toHaveLength(2);
  jest.useRealTimers();
});

it.each([
  ['the card is turned, and comes anew', (card: Card) => card.current.getCode(), 'QXC.1', 0],
  ['the app is opened again', () => happen('appstate', { state: 'active' }), undefined, 1],
])('a code that ended while the phone slept goes when %s', async (_, wake, codeAfter, timesExpired) => {
  const card = await turnCard(() => until(Date.now() + MINUTE));
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * MINUTE); // no timer has run meanwhile
  act(() => wake(card));
  expect(card.current.valueToEncode).toBeUndefined();
  await settle();
  clock.mockRestore();
  expect(card.current.valueToEncode).toBe(codeAfter);
  expect(onCodeExpired).toHaveBeenCalledTimes(timesExpired);
});

it.each([
  ['after a failure', true, 4],
  ['at once in a dead spot', false, 1],
])('says %s that nothing came, and asks again', async (_, isOnline, tries) => {
  onlineManager.setOnline(isOnline);
  let answer: number | object = 500;
  const card = await turnCard(() => answer);
  expect(card.current.hasError).toBe(true);
  expect(requests).toHaveLength(tries);
  onlineManager.setOnline(true);
  answer = until(Date.now() + MINUTE);
  act(() => card.current.getCode());
  await settle();
  expect(card.current).toMatchObject({ hasError: false, valueToDisplay: '1' });
});

it('says so when nobody answers, and asks anew', async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  let answer: object = new Promise(() => {});
  const card = await turnCard(() => answer, 1);
  expect(card.current.hasError).toBe(false);
  act(() => jest.advanceTimersByTime(10_000));
  expect(card.current.hasError).toBe(true);
  answer = until(Date.now() + MINUTE);
  act(() => card.current.getCode());
  await settle();
  expect(card.current).toMatchObject({ hasError: false, valueToDisplay: '1' });
  jest.useRealTimers();
});

it.each([
  ['fast', -5 * MINUTE],
  ['slow', 5 * MINUTE],
])('shows a code for a minute on a phone whose clock is five minutes %s', async (_, ahead) => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const serviceNow = Date.now() + ahead;
  const clock = apiClient.interceptors.response.use((response) => {
    response.headers.date = new Date(serviceNow).toUTCString();
    return response;
  });
  const card = await turnCard(() => until(serviceNow + MINUTE));
  apiClient.interceptors.response.eject(clock);
  expect(card.current.valueToEncode).toBe('QXC.1');
  expect(onCodeExpired).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(MINUTE + 1000)); // the service tells its time in whole seconds
  expect(onCodeExpired).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('gives the next member on the same phone a code of their own', async () => {
  let number = 1;
  const card = await turnCard(() => ({ ...until(Date.now() + MINUTE), valueToDisplay: `${number++}` }));
  expect(card.current.valueToDisplay).toBe('1');
  act(() => signIn('eve'));
  await settle();
  expect(card.current.valueToDisplay).toBe('2');
});

it('never leaves a code on the phone, unlike other answers', async () => {
  const card = await turnCard(() => until(Date.now() + MINUTE));
  expect(card.current.valueToEncode).toBe('QXC.1');
  queryClient.setQueryData(['get-partners', 'GB'], 'Larkfield');
  await persistQueryClientSave(persistOptions);
  const stored = JSON.stringify(clientPersister.restoreClient());
  expect(['Larkfield', 'QXC.1'].map((text) => stored.includes(text))).toEqual([true, false]);
});
