import { type Mutation, type Query, type QueryCacheNotifyEvent, hydrate } from '@tanstack/react-query';
import { type PersistedClient, type Persister, persistQueryClientSave } from '@tanstack/react-query-persist-client';

import { readableVersion } from '@/config';
import { useAuth0Store } from '@/identity';
import { appState } from '@/platform/app-state';
import { createKeyValueStore } from '@/platform/key-value';
import { updates } from '@/platform/updates';
import { textStorage } from '@/storage';

import { memberOfKey } from './memberOfKey';
import { queryClient } from './queryClient';

const DAY_MS = 86_400_000;
const PAUSE_MS = 1000;
/** Without a pause, what is new waits no longer than that. */
const LONGEST_WAIT_MS = 5000;
const NAME = 'REACT_QUERY_OFFLINE_CACHE';

/** The store isn't encrypted: it holds nothing that names a member, or says what was searched for. */
function mayBeStored({ queryKey }: Query) {
  const [family] = queryKey;
  const member = memberOfKey(queryKey);
  if (family === 'id-code' || family === 'brand_search') return false;
  if (family === 'get-member-account') return member === undefined; // a member's lies in the protected store
  return member === undefined || member === useAuth0Store.getState().sub;
}

/** Answers in the shape of other scripts could make these crash. */
const buster = [readableVersion, updates.running.updateId].filter(Boolean).join(' ');

export const clientStorage = textStorage(createKeyValueStore('query-cache'));

function readStored(): PersistedClient | null {
  try {
    return JSON.parse(clientStorage.getItem(NAME) ?? 'null');
  } catch {
    return null;
  }
}

type KeptQuery = PersistedClient['clientState']['queries'][number];

const restored = ({ state, ...query }: KeptQuery): KeptQuery => ({
  ...query,
  state: {
    ...state,
    // What came while the phone's clock was ahead would count as fresh until that time has come.
    dataUpdatedAt: Math.min(state.dataUpdatedAt, Date.now()),
    // The app may have been closed while a member changed something, and the answer show what never arrived.
    isInvalidated: state.isInvalidated || memberOfKey(query.queryKey) !== undefined,
  },
});

export const clientPersister = {
  persistClient: (client: PersistedClient) => clientStorage.setItem(NAME, JSON.stringify(client)),
  /** Changes that nobody has answered outlive an update and a long pause, and wait to be sent; answers don't. */
  restoreClient() {
    const stored = readStored();
    if (!stored) return undefined;
    const { queries, mutations } = stored.clientState;
    const isUsable = stored.buster === buster && Date.now() - stored.timestamp <= DAY_MS;
    const clientState = {
      queries: isUsable ? queries.map(restored) : [],
      mutations: mutations.map((change) => ({ ...change, state: { ...change.state, isPaused: true } })),
    };
    return { buster, timestamp: Date.now(), clientState };
  },
  removeClient: () => clientStorage.removeItem(NAME),
} satisfies Persister;

/** The next run sends these by their key. */
const isSentLater = ({ options: { mutationKey } }: Mutation) =>
  Boolean(mutationKey && queryClient.getMutationDefaults(mutationKey).mutationFn);

/**
 * In memory each start begins to count anew how long nobody has needed an answer, and most runs last no day. It takes a
 * week, since an offer saved at home may be wanted days later, in a shop without reception. That holds for whoever opens
 * the app every day: after a longer pause, a start drops all answers.
 */
const isNeeded = (query: Query) => query.isActive() || Date.now() - query.state.dataUpdatedAt < 7 * DAY_MS;

export const persistOptions = {
  queryClient,
  persister: clientPersister,
  buster,
  dehydrateOptions: {
    // Also what is on its way: the app may be closed before it arrives.
    shouldDehydrateMutation: (change: Mutation) => change.state.status === 'pending' && isSentLater(change),
    // By what it holds, not by how the last request went: a dead spot must not empty the next start.
    shouldDehydrateQuery: (query: Query) => query.state.data !== undefined && mayBeStored(query) && isNeeded(query),
  },
};

/** At once, so that the first drawing has it. A stored cache that can't be used is thrown away; that is no failure. */
export function restoreQueryClientCache() {
  try {
    const stored = clientPersister.restoreClient();
    if (stored) hydrate(queryClient, stored.clientState);
  } catch {
    clientPersister.removeClient();
  }
}

let timer: ReturnType<typeof setTimeout> | undefined;
let unsavedSince: number | undefined;

function save() {
  clearTimeout(timer);
  unsavedSince = undefined;
  void persistQueryClientSave(persistOptions);
}

/** In the next pause: while the member scrolls, answers come one after the other, and all are written each time. */
function saveSoon() {
  clearTimeout(timer);
  unsavedSince ??= Date.now();
  timer = setTimeout(save, Math.min(PAUSE_MS, unsavedSince + LONGEST_WAIT_MS - Date.now()));
}

/**
 * A phone may end the app without a word once another one is in sight. Also without news: what is written lasts a day,
 * and the reception may be gone for longer.
 */
function saveWhenLeft(state: string) {
  if (state !== 'active') save();
}

/** Requests that begin, wait or fail bring nothing to write. */
const NEWS = ['success', 'invalidate', 'setState'];

const isNews = (event: QueryCacheNotifyEvent) =>
  mayBeStored(event.query) &&
  (event.type === 'removed' || (event.type === 'updated' && NEWS.includes(event.action.type)));

/** Has the device keep what the cache holds from now on. */
export function keepQueryClientCache() {
  const stops = [
    queryClient.getQueryCache().subscribe((event) => {
      if (isNews(event)) saveSoon();
    }),
    queryClient.getMutationCache().subscribe(({ mutation }) => {
      if (mutation && isSentLater(mutation)) saveSoon();
    }),
    appState.onChange(saveWhenLeft),
  ];
  return () => stops.forEach((stop) => stop());
}

/** Has the device keep what the cache holds now, and nothing of what it held before. */
export function saveAtOnce() {
  clientStorage.removeItem(NAME); // a full phone would keep the old text
  save();
}
