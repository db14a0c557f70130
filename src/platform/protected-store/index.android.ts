import * as Crypto from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';

import type { KeyValueStore } from '@/platform/key-value';

const ID = 'protected';
const KEY_NAME = 'protected-store-key';

/** The key lives in the phone's key store; tokens themselves are too long for that. */
function encryptionKey(): string {
  try {
    const stored = SecureStore.getItem(KEY_NAME);
    if (stored) return stored;
  } catch {
    // Unreadable, as after a restored backup: the member signs in again.
  }
  deleteMMKV(ID); // nobody can read it without its key
  const key = Crypto.randomUUID().replace(/-/g, '');
  try {
    SecureStore.setItem(KEY_NAME, key);
  } catch {
    // The phone refuses to keep it: the member stays signed in until the app closes.
  }
  return key;
}

const store = createMMKV({ id: ID, encryptionKey: encryptionKey(), encryptionType: 'AES-256' });

/** Encrypted at rest, readable only by the app, never part of a backup. */
export const protectedStore: KeyValueStore = {
  get: (name) => store.getString(name),
  set: (name, text) => store.set(name, text),
  remove: (name) => void store.remove(name),
  names: () => store.getAllKeys(),
  clear: () => store.clearAll(),
};
