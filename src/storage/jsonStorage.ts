import type { PersistStorage, StorageValue } from 'zustand/middleware';

import type { TextStorage } from './persistedStorage';

/** What stores persist through. A text that can't be read counts as nothing saved, or its store would never load. */
export const jsonStorage = <State>(storage: TextStorage): PersistStorage<State> => ({
  getItem: (name) => {
    try {
      return JSON.parse(storage.getItem(name) ?? 'null') as StorageValue<State> | null;
    } catch {
      return null;
    }
  },
  setItem: (name, value) => storage.setItem(name, JSON.stringify(value)),
  removeItem: (name) => storage.removeItem(name),
});
