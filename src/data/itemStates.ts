import type { UseQueryResult } from '@tanstack/react-query';

import { type Stage, stageOf } from './stage';

/** One of several items: the library's own fields, and the stage that screens go by. */
export interface ItemState<Data> extends Pick<UseQueryResult<Data>, 'data' | 'isLoading' | 'isError' | 'isRefetching'> {
  /** "loading" also for a placeholder, which stands for what is on its way. */
  stage: Exclude<Stage, 'off'>;
}

/** What was never tried may still come, also without a connection: its place is kept. */
export const isGivenUp = (query: UseQueryResult) => query.isFetched && stageOf(query) === 'unreachable';

/** Plain values, so that an unchanged item stays the same object. */
function toItemState<Data>(query: UseQueryResult<Data>): ItemState<Data> {
  const stage = stageOf(query);
  return {
    data: isGivenUp(query) ? undefined : query.data,
    isLoading: query.isLoading,
    isError: query.isError,
    isRefetching: query.isRefetching,
    stage: stage === 'off' ? 'loading' : stage,
  };
}

/** What a caller makes of the states of all items. */
export type Combine<Data, Combined> = (states: ItemState<Data>[]) => Combined;

/** For the queries of all items. Without a wish of the caller's they give their states. */
export const combineStates =
  <Data, Combined = ItemState<Data>[]>(combine = ((states) => states) as Combine<Data, Combined>) =>
  (queries: UseQueryResult<Data>[]) =>
    combine(queries.map(toItemState));

/** How far a list's items are together. Items that are gone are nothing to show. */
function stageOfAll(states: ItemState<unknown>[]): ItemState<unknown>['stage'] {
  if (states.some(({ data, stage }) => data && stage === 'there')) return 'there';
  const missing = (['loading', 'unreachable'] as const).find((some) => states.some(({ stage }) => stage === some));
  return missing ?? 'there';
}

/** For the queries of a list's items: beside what the caller makes of them, how far they are together. */
export const combineList = <Data, Combined = ItemState<Data>[]>(
  combine = ((states) => states) as Combine<Data, Combined>,
) => combineStates((states: ItemState<Data>[]) => ({ results: combine(states), stage: stageOfAll(states) }));

/** What names a list's items: nothing while it may still come, and an empty one when there is none to be had. */
export const settled = <List>(list: UseQueryResult<List>) => (isGivenUp(list) ? [] : list.data);

const PLACEHOLDER = 'placeholder-';

/** Stand for the items of a list that is still loading. They never load themselves. */
export const placeholderIds = (count = 0) => Array.from({ length: count }, (_, position) => PLACEHOLDER + position);

export const isPlaceholderId = (id: string) => id.startsWith(PLACEHOLDER);
