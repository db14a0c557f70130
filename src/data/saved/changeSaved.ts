import { isAxiosError } from 'axios';

import { queryClient } from '@/network';

import type { ListChange } from './listChanges';
import { type SavedItem, newestFirst, savedItemsOptions } from './savedItems';

/** What a member has pressed on one heart, as long as a request of it runs or waits. */
interface Presses {
  /** What the list held of the item before. */
  before?: SavedItem[];
  last: Promise<unknown>;
  hasFailed: boolean;
}

/** Changes of one member's list that overlap in time. */
interface Batch {
  subject: string;
  running: number;
  presses: Map<string, Presses>;
  /** When the list was last fetched, as far as this batch knows; absent before its first change. */
  fetchedAt?: number;
  /** What the service holds can no longer be told from here. */
  isInDoubt: boolean;
}

const batches = new Map<string, Batch>();

/** The service may have made the change, and only its answer got lost. */
const isUnanswered = (error: unknown) => isAxiosError(error) && (error.response?.status ?? 500) >= 500;

/** Age of a list that was never fetched. With 0 it would count as absent. */
const NEVER = 1;

const queryOf = ({ subject }: Batch) => ({ queryKey: savedItemsOptions(subject).queryKey, exact: true });

/** A fetch may have been answered before a change arrived, and without a list nothing is known of the other items. */
function lookForDoubt(batch: Batch) {
  const list = queryClient.getQueryState(queryOf(batch).queryKey);
  const wasFetched = batch.fetchedAt !== undefined && batch.fetchedAt !== list?.dataUpdatedAt;
  if (!list?.data || list.isInvalidated || list.fetchStatus !== 'idle' || wasFetched) batch.isInDoubt = true;
}

/** The list keeps its age, so that it's fetched anew when it would have been without the change. */
async function editList(batch: Batch, edit: ListChange) {
  const query = queryOf(batch);
  lookForDoubt(batch);
  await queryClient.cancelQueries(query);
  batch.fetchedAt = queryClient.getQueryState(query.queryKey)?.dataUpdatedAt || NEVER;
  queryClient.setQueryData(query.queryKey, (items = []) => edit(items), { updatedAt: batch.fetchedAt });
}

async function refetchList(batch: Batch) {
  const query = queryOf(batch);
  await queryClient.cancelQueries(query);
  await queryClient.invalidateQueries({ ...query, refetchType: 'none' });
  await queryClient.prefetchQuery(savedItemsOptions(batch.subject));
}

/** Lets the list be fetched anew at most once, after the last of overlapping changes. */
export async function withinBatch<Result>(subject: string, work: (batch: Batch) => Promise<Result>) {
  const batch: Batch = batches.get(subject) ?? { subject, running: 0, presses: new Map(), isInDoubt: false };
  batches.set(subject, batch);
  batch.running += 1;
  try {
    return await work(batch);
  } finally {
    batch.running -= 1;
    if (batch.running === 0) {
      batches.delete(subject);
      if (batch.fetchedAt !== undefined) lookForDoubt(batch);
      if (batch.isInDoubt) void refetchList(batch);
    }
  }
}

/**
 * Shows a change at once. Requests for one item go one after the other, since two at a time may arrive in either order.
 * If any of them fails, the item is as it was before the first, until the list has been fetched.
 */
export const changeSaved = (subject: string, id: string, change: ListChange, send: () => Promise<void>) =>
  withinBatch(subject, async (batch) => {
    const earlier = batch.presses.get(id);
    if (earlier) batch.isInDoubt = true;
    const presses: Presses = earlier ?? { last: Promise.resolve(), hasFailed: false };
    batch.presses.set(id, presses);

    const isShown = editList(batch, (items) => {
      presses.before ??= items.filter((item) => item.id === id);
      return change(items);
    });
    const request = Promise.all([isShown, presses.last]).then(send);
    const end = request.catch((error: unknown) => {
      presses.hasFailed = true;
      if (isUnanswered(error)) batch.isInDoubt = true;
    });
    presses.last = end;
    await end;

    if (presses.last === end) {
      batch.presses.delete(id);
      const { before = [], hasFailed } = presses;
      if (hasFailed)
        await editList(batch, (items) => newestFirst([...before, ...items.filter((item) => item.id !== id)]));
    }
    return request;
  });
