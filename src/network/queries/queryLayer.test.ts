import NetInfo from '@react-native-community/netinfo';
import { onlineManager } from '@tanstack/react-query';

import { useAuth0Store } from '@/identity';
import { promisesRun } from '@/testing/promisesRun';

import { queryClient } from './queryClient';
import { queryLayer } from './queryLayer';

afterEach(() => queryClient.clear());

it('a change from a dead spot waits for a fresh token after the next start, and goes out once', async () => {
  const send = jest.fn(async () => 'done');
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: send });
  onlineManager.setOnline(false);
  void queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: ['opt-out'] })
    .execute('ada');
  await promisesRun();

  useAuth0Store.setState({ isLoading: true });
  await queryLayer.initialise();
  onlineManager.setOnline(true);
  await promisesRun();
  expect(send).not.toHaveBeenCalled();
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
