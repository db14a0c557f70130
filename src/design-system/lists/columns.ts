import type { ItemVisibilityEntry } from './visibleRows';

/** The cards that stand below each other in a carousel. */
export type Column<Item> = readonly Item[];

export const toColumns = <Item>(items: readonly Item[], cardsPerColumn: number): Column<Item>[] =>
  Array.from({ length: Math.ceil(items.length / cardsPerColumn) }, (_, column) =>
    items.slice(column * cardsPerColumn, (column + 1) * cardsPerColumn),
  );

/** One entry per card, each with the card's own position, in place of those per column. */
export const toCardEntries = <Item>(
  entries: ItemVisibilityEntry<Column<Item>>[],
  cardsPerColumn: number,
): ItemVisibilityEntry<Item>[] =>
  entries.flatMap((entry) =>
    entry.item.map((item, place) => ({ ...entry, item, index: (entry.index ?? 0) * cardsPerColumn + place })),
  );
