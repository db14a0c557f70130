import NetInfo from '@react-native-community/netinfo';
import { QueryClient, onlineManager } from '@tanstack/react-query';

const MINUTE = 60_000;

// What isn't known yet counts as online.
onlineManager.setEventListener((setOnline) =>
  NetInfo.addEventListener(({ isInternetReachable }) => setOnline(isInternetReachable !== false)),
);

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
