import type { CreateKeyValueStore } from './types';

export type { KeyValueStore } from './types';

function memoryStorage() {
  const texts = new Map<string, string>();
  return {
    getItem: (name: string) => texts.get(name) ?? null,
    setItem: (name: string, text: string) => void texts.set(name, text),
    removeItem: (name: string) => void texts.delete(name),
    key: (index: number) => [...texts.keys()][index] ?? null,
    get length() {
      return texts.size;
    },
  };
}

const storage = typeof localStorage === 'undefined' ? memoryStorage() : localStorage;

export const createKeyValueStore: CreateKeyValueStore = (id) => {
  const prefix = `${id}/`;
  const names = () =>
    Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '')
      .filter((key) => key.startsWith(prefix))
      .map((key) => key.slice(prefix.length));
  return {
    get: (name) => storage.getItem(prefix + name) ?? undefined,
    set: (name, text) => storage.setItem(prefix + name, text),
    remove: (name) => storage.removeItem(prefix + name),
    names,
    clear: () => names().forEach((name) => storage.removeItem(prefix + name)),
  };
};
