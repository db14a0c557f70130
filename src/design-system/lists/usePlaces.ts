import { useState } from 'react';

type Items = readonly unknown[] | null | undefined;

/** Another number whenever an item has left its place, but not when more come at the end. */
export function usePlaces(items: Items) {
  const [known, know] = useState({ items, number: 0 });
  if (known.items === items) return known.number;
  const hasGrown = known.items?.every((item, place) => item === items?.[place]);
  const number = hasGrown ? known.number : known.number + 1;
  know({ items, number });
  return number;
}
