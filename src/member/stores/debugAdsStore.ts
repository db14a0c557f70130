import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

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

/** How staff see content on this device. */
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
