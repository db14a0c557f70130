/*
 * Makes changes to a list of saved items as functions that leave the given array untouched; adding
 * what is already there returns that same array.
 */
import type { SavedItem } from './savedItems';

export type ListChange = (items: SavedItem[]) => SavedItem[];

export const adding =
  (item: Omit<SavedItem, 'createdAt'>): ListChange =>
  (items) =>
    items.some(({ id, type }) => id === item.id && type === item.type)
      ? items
      : [{ ...item, createdAt: new Date().toISOString() }, ...items];

/** Takes out everything with this identifier, whatever its type. */
export const removing =
  (id: string): ListChange =>
  (items) =>
    items.filter((item) => item.id !== id);
