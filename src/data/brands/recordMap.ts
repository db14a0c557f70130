import type { FetchQueryOptions, QueryKey } from '@tanstack/react-query';

import { GO_ON_WITHOUT_MS } from '@/config';
import { queryClient } from '@/network';

import { isUUID } from './isUUID';

/**
 * All records of a region by identifier, and among them one index from their names to their identifiers: `recordsOf`
 * leaves it out.
 */
export type RecordMap<Index extends string, Item> = Record<Index, Record<string, string>> & Record<string, Item>;

interface Listed {
  id: string;
  isEnabled?: boolean | null;
}

export function toRecordMap<Index extends string, Item extends Listed>(
  items: Item[],
  index: Index,
  nameOf: (item: Item) => string | null | undefined,
) {
  const usable = items.filter((item) => item.isEnabled && isUUID(item.id));
  const names = usable.map((item) => [nameOf(item), item.id] as const).filter(([name]) => name);
  return {
    [index]: Object.fromEntries(names),
    ...Object.fromEntries(usable.map((item) => [item.id, item])),
  } as RecordMap<Index, Item>;
}

export const recordsOf = <Map extends Record<string, unknown>>(map: Map) =>
  Object.keys(map)
    .filter(isUUID)
    .map((id) => map[id] as Map[string]);

/** People's links name brands and categories by name as well as by identifier. */
export const toId = (index: Record<string, string>, identifier: string) =>
  isUUID(identifier) ? identifier : index[identifier.toLowerCase()];

/** The map, when it's on its way at this moment. Else each card of a fresh start would ask for its own record. */
export async function mapOnItsWay<Data, Key extends QueryKey>(options: FetchQueryOptions<Data, Error, Data, Key>) {
  if (queryClient.getQueryState(options.queryKey)?.fetchStatus !== 'fetching') return undefined;
  return new Promise<Data | undefined>((resolve) => {
    const patience = setTimeout(() => resolve(undefined), GO_ON_WITHOUT_MS.mapOfRecords);
    const answer = (map?: Data) => {
      clearTimeout(patience);
      resolve(map);
    };
    queryClient.fetchQuery(options).then(answer, () => answer());
  });
}
