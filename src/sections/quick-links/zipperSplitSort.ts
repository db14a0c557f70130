/** Deals the items into rows, one at a time to each, so that they read down before they read across. */
export function zipperSplitSort<Item>(items: readonly Item[], rowCount = 2): Item[][] {
  if (rowCount < 1) throw new Error('Rows must be at least 1');
  const rows = Array.from({ length: rowCount }, (): Item[] => []);
  items.forEach((item, position) => rows[position % rowCount]?.push(item));
  return rows;
}
