import { createMMKV } from 'react-native-mmkv';

import type { CreateKeyValueStore } from './types';

export type { KeyValueStore } from './types';

export const createKeyValueStore: CreateKeyValueStore = (id) => {
  const store = createMMKV({ id });
  return {
    get: (name) => store.getString(name),
    set: (name, text) => store.set(name, text),
    remove: (name) => void store.remove(name),
    names: () => store.getAllKeys(),
    clear: () => store.clearAll(),
  };
};
