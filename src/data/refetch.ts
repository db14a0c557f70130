import { type Query, type QueryKey, notifyManager } from '@tanstack/react-query';

import { queryClient } from '@/network';

/** Asks once more for the items that have failed; their key begins so. */
export const refetchLost = (queryKey: QueryKey) =>
  queryClient.refetchQueries({ queryKey, type: 'active', predicate: ({ state }) => state.status === 'error' });

const missing = { type: 'active', predicate: ({ state }: Query) => state.data === undefined } as const;

/**
 * Asks anew for all that the screens still lack, when the member doesn't want to wait any longer. A plain `refetch`
 * would go on waiting for a request that hangs.
 */
export const refetchMissing = () =>
  // In one step, or the screens would take the end of the former request for a failure.
  notifyManager.batch(() => {
    void queryClient.cancelQueries(missing);
    return queryClient.refetchQueries(missing);
  });
