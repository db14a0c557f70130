import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

interface OnboardingState {
  /** The landing screen was left by one of its buttons, or an install link led past it. */
  isLandingScreenActioned: boolean;
  /** The marketing platform was told to forget whoever used this device without signing in. */
  hasUnAuthenticatedUserBeenAnonymized: boolean;
  setLandingScreenActioned(): void;
  setHasUnAuthenticatedUserBeenAnonymized(): void;
  /** Makes the next start a first one. */
  _DANGEROUSLY_clear(): void;
}

/** What was done once on this device, whoever is signed in. */
export const useOnboardingStore = create<OnboardingState>()(
  persist(
    (set) => ({
      isLandingScreenActioned: false,
      hasUnAuthenticatedUserBeenAnonymized: false,
      setLandingScreenActioned: () => set({ isLandingScreenActioned: true }),
      setHasUnAuthenticatedUserBeenAnonymized: () => set({ hasUnAuthenticatedUserBeenAnonymized: true }),
      _DANGEROUSLY_clear: () => set({ isLandingScreenActioned: false, hasUnAuthenticatedUserBeenAnonymized: false }),
    }),
    { name: 'useOnboardingStore-storage', storage: jsonStorage(persistedStorage) },
  ),
);
