import NetInfo from '@react-native-community/netinfo';
import { type Query, QueryClient, onlineManager } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { pauseMs } from '../pauseMs';

const MINUTE = 60_000;
const FIRST_PAUSE_MS = 10_000;

// What isn't known yet counts as online.
onlineManager.setEventListener((setOnline) =>
  NetInfo.addEventListener(({ isInternetReachable }) => setOnline(isInternetReachable !== false)),
);

const isRefusal = (error: unknown) => isAxiosError(error) && (error.response?.status ?? 500) < 500;

/** A screen that got nothing asks again by itself: what was down comes back, but what was refused stays refused. */
const pauseAfterFailure = ({ state }: Query) =>
  state.status === 'error' && !isRefusal(state.error) && pauseMs(state.errorUpdateCount, FIRST_PAUSE_MS);

/** The one cache for everything that the services tell. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: 3,
      staleTime: 5 * MINUTE,
      gcTime: 24 * 60 * MINUTE,
      networkMode: 'online',
      // A phone's app has no window that gains the focus.
      refetchOnWindowFocus: false,
      refetchInterval: pauseAfterFailure,
    },
  },
});

const isMemberMarker = (element: unknown) =>
  typeof element === 'object' &&
  element !== null &&
  'isAuthenticated' in element &&
  typeof element.isAuthenticated === 'string';

/** Lets everything that belongs to a member be asked anew at its next use. */
export function invalidateAuthQueryCaches() {
  void queryClient.invalidateQueries({
    predicate: ({ queryKey }) => queryKey.some(isMemberMarker),
    refetchType: 'none',
  });
}
