import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

interface FlagOverrides {
  overrides: Record<string, boolean | string>;
  setOverride(key: string, value: boolean | string): void;
  clearOverride(key: string): void;
}

/** Values that staff set on this device over those of the flag service. */
export const useFlagOverrideStore = create<FlagOverrides>()(
  persist(
    (set) => ({
      overrides: {},
      setOverride: (key, value) => set(({ overrides }) => ({ overrides: { ...overrides, [key]: value } })),
      clearOverride: (key) =>
        set(({ overrides }) => ({
          overrides: Object.fromEntries(Object.entries(overrides).filter(([name]) => name !== key)),
        })),
    }),
    { name: 'flag-overrides-store', storage: jsonStorage(persistedStorage) },
  ),
);
