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

interface DebugAds {
  /** Draws a border around content that came from the ad server. */
  showDebugAds: boolean;
  /** Hides the button that tells staff about a card's content. */
  hideContentHelper: boolean;
  setShowDebugAds(isShown: boolean): void;
  setHideContentHelper(isHidden: boolean): void;
  toggleDebugAds(): void;
  toggleHideContentHelper(): void;
}

export const useDebugAdsStore = create<DebugAds>()(
  persist(
    (set) => ({
      showDebugAds: false,
      hideContentHelper: false,
      setShowDebugAds: (showDebugAds) => set({ showDebugAds }),
      setHideContentHelper: (hideContentHelper) => set({ hideContentHelper }),
      toggleDebugAds: () => set(({ showDebugAds }) => ({ showDebugAds: !showDebugAds })),
      toggleHideContentHelper: () => set(({ hideContentHelper }) => ({ hideContentHelper: !hideContentHelper })),
    }),
    { name: 'useDebugAdsStore-storage', storage: jsonStorage(persistedStorage) },
  ),
);
