import { type SavedItem, newestFirst } from './savedItems';

/** Changes the saved list, and says how to take back just this change on the list as it is by then. */
export type ListChange = (items: SavedItem[]) => {
  items: SavedItem[];
  undo: (later: SavedItem[]) => SavedItem[];
};

const isSame = (one: SavedItem) => (other: SavedItem) => one.id === other.id && one.type === other.type;

export const adding =
  (item: Omit<SavedItem, 'createdAt'>): ListChange =>
  (items) => {
    const added = { ...item, createdAt: new Date().toISOString() };
    if (items.some(isSame(added))) return { items, undo: (later) => later };
    // By then the list may hold the item as the service knows it, which has another date and stays.
    const isAdded = (other: SavedItem) => isSame(added)(other) && other.createdAt === added.createdAt;
    return { items: [added, ...items], undo: (later) => later.filter((other) => !isAdded(other)) };
  };

/** Takes out everything with this identifier, whatever its type. */
export const removing =
  (id: string): ListChange =>
  (items) => {
    const removed = items.filter((item) => item.id === id);
    const missingIn = (later: SavedItem[]) => removed.filter((item) => !later.some(isSame(item)));
    return {
      items: items.filter((item) => item.id !== id),
      undo: (later) => newestFirst([...later, ...missingIn(later)]),
    };
  };
