/** How far one item of a list is. Plain values, so that an unchanged item stays the same object. */
export interface ItemState<Data> {
  /** Absent while it isn't loaded. */
  data: Data | undefined;
  /** No data yet; also for a placeholder that never loads. */
  isPending: boolean;
  isLoading: boolean;
  isFetching: boolean;
  isRefetching: boolean;
  isError: boolean;
}

/** What a caller makes of the states of all items. Has to be the same function at each drawing. */
export type Combine<Data, Combined> = (results: ItemState<Data>[]) => Combined;

export const itemStates = <Data>(results: ItemState<Data>[]): ItemState<Data>[] =>
  results.map(({ data, isPending, isLoading, isFetching, isRefetching, isError }) => ({
    data,
    isPending,
    isLoading,
    isFetching,
    isRefetching,
    isError,
  }));

const PLACEHOLDER = 'placeholder-';

/** Stand for the items of a list that is still loading. They never load themselves. */
export const placeholderIds = (count = 0) => Array.from({ length: count }, (_, position) => PLACEHOLDER + position);

export const isPlaceholderId = (id: string) => id.startsWith(PLACEHOLDER);

/**
 * Whether there is no list to be had, which then counts as an empty one. It stays so while the list is asked for once
 * more: its placeholders would come and go.
 */
export const isGivenUp = ({ data, errorUpdateCount }: { data: unknown; errorUpdateCount: number }) =>
  data === undefined && errorUpdateCount > 0;
