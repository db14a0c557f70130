import { QueryObserver, onlineManager } from '@tanstack/react-query';
import { AxiosError, type AxiosResponse } from 'axios';

import { ASKS_AGAIN, invalidateAuthQueryCaches, queryClient } from './queryClient';

beforeEach(() => jest.useFakeTimers());
afterEach(() => queryClient.clear());

const MINUTE_MS = 60_000;
/** A screen that wants something. */
const want = (queryKey: string[], queryFn: () => unknown, options = {}) =>
  new QueryObserver(queryClient, { queryKey, queryFn, ...options }).subscribe(() => {});
const refusal = (status: number) => new AxiosError('', '', undefined, null, { status } as AxiosResponse);

it.each([
  ['comes by itself once the service is back', refusal(503), 'data'],
  ['comes by itself once the network is back', new AxiosError('Network Error'), 'data'],
  ['that was refused stays away', refusal(400), undefined],
])('a list that a screen asked for in vain %s', async (_, failure, data) => {
  const queryFn = jest.fn().mockRejectedValue(failure);
  const stop = want(['partners'], queryFn, ASKS_AGAIN);
  await jest.advanceTimersByTimeAsync(5 * MINUTE_MS);
  queryFn.mockResolvedValue('data');
  await jest.advanceTimersByTimeAsync(MINUTE_MS);
  expect(queryClient.getQueryData(['partners'])).toBe(data);
  const asked = queryFn.mock.calls.length;
  await jest.advanceTimersByTimeAsync(5 * MINUTE_MS);
  expect(queryFn).toHaveBeenCalledTimes(asked);
  stop();
});

it('single items leave a service that is down alone until their list has arrived', async () => {
  const list = jest.fn().mockRejectedValue(refusal(503));
  const item = jest.fn().mockRejectedValue(refusal(503));
  const known = jest.fn().mockResolvedValue('Marlowe');
  const stops = [want(['partners'], list, ASKS_AGAIN), want(['partner', '1'], item), want(['partner', '2'], known)];
  await jest.advanceTimersByTimeAsync(5 * MINUTE_MS);
  expect(item).toHaveBeenCalledTimes(4);
  item.mockResolvedValue('Larkfield');
  list.mockResolvedValue(['1']);
  await jest.advanceTimersByTimeAsync(MINUTE_MS);
  expect(queryClient.getQueryData(['partner', '1'])).toBe('Larkfield');
  expect(known).toHaveBeenCalledTimes(1);
  stops.forEach((stop) => stop());
});

it('a single item that couldn’t be had comes with the network', async () => {
  queryClient.mount();
  const item = jest.fn().mockRejectedValue(new AxiosError('Network Error'));
  const stop = want(['partner', '1'], item);
  await jest.advanceTimersByTimeAsync(MINUTE_MS);
  item.mockResolvedValue('Larkfield');
  [false, true].forEach((isOnline) => onlineManager.setOnline(isOnline));
  await jest.advanceTimersByTimeAsync(0);
  expect(queryClient.getQueryData(['partner', '1'])).toBe('Larkfield');
  stop();
  queryClient.unmount();
});

it('what was seen in the morning is still known in a dead spot in the evening', async () => {
  const leave = want(['brand'], () => 'Larkfield');
  await jest.advanceTimersByTimeAsync(0);
  leave();
  await jest.advanceTimersByTimeAsync(12 * 60 * MINUTE_MS);
  expect(queryClient.getQueryData(['brand'])).toBe('Larkfield');
});

it('a sign-in makes only what belongs to members stale', () => {
  const keys = {
    saved: ['member-saved', { isAuthenticated: 'auth0|ada' }],
    savedByNobody: ['member-saved', { isAuthenticated: undefined }],
    benefit: ['benefit', { regionCode: 'GB', benefitId: '1' }],
  };
  Object.values(keys).forEach((key) => queryClient.setQueryData(key, 'data'));
  invalidateAuthQueryCaches();
  const isStale = (key: unknown[]) => queryClient.getQueryState(key)?.isInvalidated;
  expect(Object.values(keys).map(isStale)).toEqual([true, false, false]);
});
