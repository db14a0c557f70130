import { isAxiosError } from 'axios';

import { queryClient } from '@/network';

import type { ListChange } from './listChanges';
import { type SavedItem, savedItemsOptions } from './savedItems';

/** Changes of one member's list that overlap in time. */
interface Batch {
  subject: string;
  running: number;
  changedIds: Set<string>;
  /** When the list was last fetched, as far as this batch knows. */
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
async function editList(batch: Batch, edit: (items: SavedItem[]) => SavedItem[]) {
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
  const batch = batches.get(subject) ?? { subject, running: 0, changedIds: new Set(), isInDoubt: false };
  batches.set(subject, batch);
  batch.running += 1;
  try {
    return await work(batch);
  } finally {
    batch.running -= 1;
    if (batch.running === 0) {
      batches.delete(subject);
      if (batch.changedIds.size > 0) lookForDoubt(batch);
      if (batch.isInDoubt) void refetchList(batch);
    }
  }
}

/** Shows a change at once, and takes back this one alone when the service refuses it. */
export const changeSaved = (subject: string, id: string, change: ListChange, send: () => Promise<void>) =>
  withinBatch(subject, async (batch) => {
    // Two requests for one item may arrive in either order.
    if (batch.changedIds.has(id)) batch.isInDoubt = true;
    batch.changedIds.add(id);
    let undo = (items: SavedItem[]) => items;
    await editList(batch, (items) => {
      const changed = change(items);
      undo = changed.undo;
      return changed.items;
    });
    try {
      await send();
    } catch (error) {
      if (isUnanswered(error)) batch.isInDoubt = true;
      await editList(batch, undo);
      throw error;
    }
  });
