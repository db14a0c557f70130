import { type Query, QueryCache, QueryClient } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { pauseMs } from '../pauseMs';
import { memberOfKey } from './memberOfKey';

const MINUTE = 60_000;
const FIRST_PAUSE_MS = 10_000;

const isRefusal = (error: unknown) => isAxiosError(error) && (error.response?.status ?? 500) < 500;

/**
 * Spread into the options of lists, documents and the member's account: while a screen wants one and the service is
 * down, it's asked for again and again, with growing pauses. Everything else (single items above all, of which a screen
 * shows dozens) is asked for again when such a list has arrived, or when the network is back.
 */
export const ASKS_AGAIN = { meta: { asksAgain: true } } as const;

type AnyQuery = Pick<Query<unknown, unknown, unknown>, 'state' | 'meta'>;

/** What was down comes back, but what was refused stays refused. */
const mayComeBack = ({ state }: AnyQuery) => state.status === 'error' && !isRefusal(state.error);

/** False for what isn't asked for again by itself. */
export const pauseAfterFailure = (query: AnyQuery) =>
  Boolean(query.meta?.asksAgain) && mayComeBack(query) && pauseMs(query.state.errorUpdateCount, FIRST_PAUSE_MS);

function askForItemsAgain(list: AnyQuery) {
  if (!list.meta?.asksAgain) return;
  const isFailedItem = (query: AnyQuery) => !query.meta?.asksAgain && mayComeBack(query);
  void queryClient.refetchQueries({ type: 'active', predicate: isFailedItem }, { cancelRefetch: false });
}

/** The one cache for everything that the services tell. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onSuccess: (_, query) => askForItemsAgain(query) }),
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

/** Lets everything that belongs to a member be asked anew at its next use. */
export function invalidateAuthQueryCaches() {
  void queryClient.invalidateQueries({
    predicate: ({ queryKey }) => memberOfKey(queryKey) !== undefined,
    refetchType: 'none',
  });
}
