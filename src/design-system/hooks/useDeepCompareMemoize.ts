import { useState } from 'react';

/** Keeps the earlier object while a new one has the same content, so that effects on it don't run again. */
export function useDeepCompareMemoize<Value>(value: Value): Value {
  const [kept, keep] = useState(value);
  if (JSON.stringify(value) === JSON.stringify(kept)) return kept;
  keep(value);
  return value;
}
