import type { StoreApi } from 'zustand';

interface KeptOnPhone {
  getOptions(): {
    name?: string;
    storage?: { getItem(name: string): unknown; setItem(name: string, value: never): unknown };
  };
  rehydrate(): unknown;
}

/** The app is closed and opened again: of the store, only what the phone has kept is there. */
export async function restart<State>(store: StoreApi<State> & { persist: KeptOnPhone }) {
  const { name = '', storage } = store.persist.getOptions();
  const kept = await storage!.getItem(name);
  store.setState(store.getInitialState(), true);
  await storage!.setItem(name, kept as never);
  await store.persist.rehydrate();
}
