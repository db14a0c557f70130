import NetInfo from '@react-native-community/netinfo';
import { onlineManager } from '@tanstack/react-query';

import { useAuth0Store } from '@/identity';
import { cookieStore } from '@/platform/cookies';
import { promisesRun } from '@/testing/promisesRun';

import { queryClient } from './queryClient';
import { queryLayer } from './queryLayer';

afterEach(() => queryClient.clear());

it.each([
  ['waits for a fresh token after the next start, and goes out once', true],
  ['goes out after the next start, also when the cookies can’t be read', false],
])('a change from a dead spot %s', async (_, isLoading) => {
  if (!isLoading) jest.spyOn(cookieStore, 'get').mockRejectedValueOnce(new Error('broken'));
  const send = jest.fn(async () => 'done');
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: send });
  onlineManager.setOnline(false);
  void queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: ['opt-out'] })
    .execute('ada');
  await promisesRun();

  useAuth0Store.setState({ isLoading });
  onlineManager.setOnline(true);
  await queryLayer.initialise().catch(() => {});
  await promisesRun();
  expect(send).toHaveBeenCalledTimes(isLoading ? 0 : 1);
  useAuth0Store.setState({ isLoading: false });
  useAuth0Store.setState({ accessToken: 'T' });
  await promisesRun();
  expect(send).toHaveBeenCalledTimes(1);
});

it.each([
  [null, true],
  [true, true],
  [false, false],
])('the app asks when the phone says of the internet: %s', async (isInternetReachable, isOnline) => {
  await queryLayer.initialise();
  jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0]({ isInternetReachable } as never);
  expect(onlineManager.isOnline()).toBe(isOnline);
});
