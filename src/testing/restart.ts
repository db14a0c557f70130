import type { StoreApi } from 'zustand';

import * as phone from '@/platform/key-value';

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

/** The app's code as the next start has it: it knows nothing but what the phone has kept. */
export function nextStart<Module>(load: () => Module): Module {
  let module: Module | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/key-value', () => phone);
    module = load();
  });
  jest.dontMock('@/platform/key-value');
  return module as Module;
}
