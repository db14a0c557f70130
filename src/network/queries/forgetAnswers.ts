import type { Query } from '@tanstack/react-query';

import { useAuth0Store } from '@/identity';

import { saveAtOnce } from './persistence';
import { queryClient } from './queryClient';

/**
 * Has the next start ask for everything anew, as after a crash: a stored answer may have caused it. Changes that wait
 * for the network stay.
 */
export function forgetAnswers() {
  queryClient.getQueryCache().clear();
  saveAtOnce();
}

/** Has a member's answers go with them, whoever comes next: all whose key names the member in some way. */
export const forgetWhoLeaves = () =>
  useAuth0Store.subscribe((now, before) => {
    if (now.sub === before.sub) return;
    const names = [before.sub, before.quorvex_id].filter(Boolean).map((name) => JSON.stringify(name));
    if (!names.length) return;
    const isTheirs = ({ queryHash }: Query) => names.some((name) => queryHash.includes(name));
    queryClient.removeQueries({ predicate: isTheirs });
    saveAtOnce();
  });
