import { type KeyValueStore, createKeyValueStore } from '@/platform/key-value';
import { protectedStore } from '@/platform/protected-store';

/** Texts under names; answers at once, so that a store holds its saved state from the moment it's made. */
export interface TextStorage {
  getItem(name: string): string | null;
  setItem(name: string, text: string): void;
  removeItem(name: string): void;
}

const textStorage = (store: KeyValueStore): TextStorage => ({
  getItem: (name) => store.get(name) ?? null,
  setItem: store.set,
  removeItem: store.remove,
});

/** For stores that belong to the device, whoever is signed in. */
export const persistedStorage = textStorage(createKeyValueStore('stores'));

/** For tokens: encrypted at rest. */
export const protectedPersistedStorage = textStorage(protectedStore);
