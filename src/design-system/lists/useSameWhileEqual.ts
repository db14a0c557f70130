import { useState } from 'react';

type Items = readonly unknown[] | null | undefined;

const isEqual = (one: Items, other: Items) =>
  one === other || (one?.length === other?.length && Boolean(one?.every((item, index) => item === other?.[index])));

/**
 * Keeps the earlier array while a new one has the same items. With a new array at each drawing, an `onEndReached`
 * that sets state would run in circles.
 */
export function useSameWhileEqual<Data extends Items>(data: Data): Data {
  const [kept, keep] = useState(data);
  if (isEqual(kept, data)) return kept;
  keep(data);
  return data;
}
