import { onlineManager } from '@tanstack/react-query';

import { useAuth0Store } from '@/identity';
import { followNetwork } from '@/platform/network-state';

import { syncQXTIDCacheData } from '../cookies/trackingCookie';
import { forgetWhoLeaves } from './forgetAnswers';
import { keepQueryClientCache, restoreQueryClientCache } from './persistence';
import { queryClient } from './queryClient';

/** What isn't known yet counts as online. */
const waitForNetwork = () =>
  onlineManager.setEventListener((setOnline) =>
    followNetwork(({ isInternetReachable }) => setOnline(isInternetReachable !== false)),
  );

/** Sends what waited for the network when the app was closed, as soon as there is a fresh token for it. */
function resumeMutations() {
  if (!useAuth0Store.getState().isLoading) return void queryClient.resumePausedMutations();
  const unsubscribe = useAuth0Store.subscribe(({ isLoading }) => {
    if (isLoading) return;
    unsubscribe();
    void queryClient.resumePausedMutations();
  });
}

export const queryLayer = {
  /** Brings back at once what the last run of the app knew. Fails when the cookies can't be read. */
  async initialise() {
    waitForNetwork();
    forgetWhoLeaves();
    restoreQueryClientCache();
    keepQueryClientCache();
    resumeMutations();
    await syncQXTIDCacheData();
  },
};
