import { type Query as CachedQuery, type QueryKey, type UseQueryResult, notifyManager } from '@tanstack/react-query';

import { queryClient } from '@/network';

/** How far one item or list is. What has failed once is never "loading" again, or a page would flicker. */
export interface ItemState<Data> {
  /** Absent while it isn't loaded. */
  data: Data | undefined;
  /** Neither data nor a failure yet; also for a placeholder that never loads. */
  isPending: boolean;
  /** The first answer is on its way. */
  isLoading: boolean;
  isFetching: boolean;
  /** It's asked for once more: for newer data, or after a failure. */
  isRefetching: boolean;
  /** Also while it's asked for once more. */
  isError: boolean;
}

type Query<Data> = ItemState<Data> & Pick<UseQueryResult<Data>, 'isFetched' | 'isPlaceholderData'>;

/** Getters, since a screen is drawn anew only for what it has read. */
function stateOf<Data>(query: Query<Data>): ItemState<Data> {
  // After a failure the library starts over at each further request, as if nothing had been tried.
  const isUnanswered = () => query.isPending || query.isPlaceholderData;
  const hasFailed = () => isUnanswered() && query.isFetched;
  return {
    get data() {
      return query.isPlaceholderData && query.isFetched ? undefined : query.data;
    },
    get isPending() {
      return isUnanswered() && !query.isFetched;
    },
    get isLoading() {
      return query.isFetching && this.isPending;
    },
    get isFetching() {
      return query.isFetching;
    },
    get isRefetching() {
      return query.isFetching && !this.isPending;
    },
    get isError() {
      return query.isError || hasFailed();
    },
  };
}

export type ItemQuery<Result extends Query<unknown>> = Omit<Result, keyof ItemState<unknown>> &
  ItemState<Result['data']>;

/** A query with the state that screens go by. */
export function asItem<Result extends Query<unknown>>(query: Result): ItemQuery<Result> {
  const state = stateOf(query);
  return new Proxy(query, {
    get: (_, name) => Reflect.get(name in state ? state : query, name),
  }) as unknown as ItemQuery<Result>;
}

/** The same for what fills a page: opened anew, it's loading once more, whatever came of an earlier visit. */
export const asPage = <Result extends Query<unknown> & Pick<UseQueryResult, 'isFetchedAfterMount'>>(query: Result) =>
  asItem(
    new Proxy(query, { get: (_, name) => Reflect.get(query, name === 'isFetched' ? 'isFetchedAfterMount' : name) }),
  );

/** What a caller makes of the states of all items. */
export type Combine<Data, Combined> = (states: ItemState<Data>[]) => Combined;

/** Plain values, so that an unchanged item stays the same object. */
const itemStates = <Data>(queries: Query<Data>[]): ItemState<Data>[] => queries.map((query) => ({ ...stateOf(query) }));

/** For the queries of all items. Without a wish of the caller's they give their states. */
export const combineStates =
  <Data, Combined = ItemState<Data>[]>(combine = ((states) => states) as Combine<Data, Combined>) =>
  (queries: Query<Data>[]) =>
    combine(itemStates(queries));

/** Whether there is no list to be had, which then counts as an empty one. */
export const isGivenUp = ({ data, isError }: ItemState<unknown>) => data === undefined && isError;

/** Nothing while the first request may still succeed, and an empty list when there is none to be had. */
export const settledList = <Item>(list: ItemState<Item[]>) => (isGivenUp(list) ? [] : list.data);

/** For the queries of a list's items: beside what the caller makes of them, how far they are together. */
export const combineList = <Data, Combined = ItemState<Data>[]>(
  combine = ((states) => states) as Combine<Data, Combined>,
) =>
  combineStates((states: ItemState<Data>[]) => ({
    results: combine(states),
    isPending: states.some(({ isPending }) => isPending),
    /** There is nothing to show, since what there would be can't be had. */
    isLost: states.some(isGivenUp) && !states.some(({ data, isPending }) => data || isPending),
  }));

/** Asks once more for the items that have failed; their key begins so. */
export const refetchLost = (queryKey: QueryKey) =>
  queryClient.refetchQueries({ queryKey, type: 'active', predicate: ({ state }) => state.status === 'error' });

const missing = { type: 'active', predicate: ({ state }: CachedQuery) => state.data === undefined } as const;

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

const PLACEHOLDER = 'placeholder-';

/** Stand for the items of a list that is still loading. They never load themselves. */
export const placeholderIds = (count = 0) => Array.from({ length: count }, (_, position) => PLACEHOLDER + position);

export const isPlaceholderId = (id: string) => id.startsWith(PLACEHOLDER);
