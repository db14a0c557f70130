import { createSyncStoragePersister } from '@tanstack/query-sync-storage-persister';
import {
  type PersistQueryClientProviderProps,
  type PersistedClient,
  type Persister,
  persistQueryClientRestore,
} from '@tanstack/react-query-persist-client';

import { readableVersion } from '@/config';
import { createKeyValueStore } from '@/platform/key-value';

import { queryClient } from './queryClient';

const DAY_MS = 86_400_000;
/** Identifies the member, and the store isn't encrypted. */
const NEVER_STORED = 'id-code';

const store = createKeyValueStore('query-cache');

export const clientStorage = {
  getItem: (name: string) => store.get(name) ?? null,
  setItem: store.set,
  removeItem: store.remove,
};

const persister = createSyncStoragePersister({ storage: clientStorage });

let areMutationsRestored = false;

/** The cache is restored twice at start-up, but a change that still waits to be sent must go out once. */
function withMutationsOnce(stored: PersistedClient): PersistedClient {
  if (areMutationsRestored) return { ...stored, clientState: { ...stored.clientState, mutations: [] } };
  areMutationsRestored = true;
  return stored;
}

export const clientPersister: Persister = {
  ...persister,
  async restoreClient() {
    const stored = await persister.restoreClient();
    return stored && withMutationsOnce(stored);
  },
};

export const persistOptions: PersistQueryClientProviderProps['persistOptions'] = {
  persister: clientPersister,
  buster: readableVersion,
  maxAge: DAY_MS,
  dehydrateOptions: {
    // By what it holds, not by how the last request went: a dead spot must not empty the next start.
    shouldDehydrateQuery: ({ state, queryKey }) => state.data !== undefined && queryKey[0] !== NEVER_STORED,
  },
};

/** A stored cache that can't be used is thrown away; that is no failure. */
export const restoreQueryClientCache = () =>
  persistQueryClientRestore({ queryClient, ...persistOptions }).catch(() => {});
