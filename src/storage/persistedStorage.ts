import { type KeyValueStore, createKeyValueStore } from '@/platform/key-value';
import { protectedStore } from '@/platform/protected-store';

/** Texts under names; answers at once, so that a store holds its saved state from the moment it's made. */
export interface TextStorage {
  getItem(name: string): string | null;
  setItem(name: string, text: string): void;
  removeItem(name: string): void;
}

type TellFailure = (error: unknown) => void;

let tellFailure: TellFailure | undefined;

/** Names the function that is told when the device can't read or write for the first time. */
export function registerStorageFailure(tell: TellFailure) {
  tellFailure = tell;
}

function attempt<Result>(access: () => Result) {
  try {
    return access();
  } catch (error) {
    tellFailure?.(error);
    tellFailure = undefined; // a full phone refuses every change
    return undefined;
  }
}

/** Never fails. What a full phone doesn't take holds until the app closes. */
export function textStorage(store: KeyValueStore): TextStorage {
  const unwritten = new Map<string, string>();
  return {
    getItem: (name) => unwritten.get(name) ?? attempt(() => store.get(name)) ?? null,
    setItem(name, text) {
      unwritten.set(name, text);
      attempt(() => {
        store.set(name, text);
        unwritten.delete(name);
      });
    },
    removeItem(name) {
      unwritten.delete(name);
      attempt(() => store.remove(name));
    },
  };
}

/** For stores that belong to the device, whoever is signed in. */
export const persistedStorage = textStorage(createKeyValueStore('stores'));

/** For tokens: encrypted at rest. */
export const protectedPersistedStorage = textStorage(protectedStore);
