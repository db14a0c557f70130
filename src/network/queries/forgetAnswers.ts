import { useAuth0Store } from '@/identity';

import { saveAtOnce } from './persistence';
import { queryClient } from './queryClient';

/**
 * Has everything asked for anew, by open screens at once and by the next start, as after a crash: a stored answer may
 * have caused it. Changes that wait for the network stay.
 */
export function forgetAnswers() {
  const cache = queryClient.getQueryCache();
  const observers = cache.getAll().flatMap((query) => query.observers);
  cache.clear();
  observers.forEach((observer) => observer.setOptions(observer.options)); // they would go on watching what has left
  saveAtOnce();
}

/**
 * Has a member's answers go with them, whoever comes next, and their changes that wait for the network: all whose key
 * names the member in some way.
 */
export const forgetWhoLeaves = () =>
  useAuth0Store.subscribe((now, before) => {
    if (now.sub === before.sub) return;
    const names = [before.sub, before.quorvex_id].filter(Boolean).map((name) => JSON.stringify(name));
    if (!names.length) return;
    const isTheirs = (key: unknown) => names.some((name) => JSON.stringify(key ?? null).includes(name));
    queryClient.removeQueries({ predicate: ({ queryKey }) => isTheirs(queryKey) });
    const changes = queryClient.getMutationCache();
    changes
      .findAll({ predicate: ({ state, options }) => state.isPaused && isTheirs(options.mutationKey) })
      .forEach((change) => changes.remove(change));
    saveAtOnce();
  });
