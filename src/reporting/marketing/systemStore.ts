import { create } from 'zustand';

interface SystemState {
  /** The marketing platform can be spoken to. */
  isExponeaConfigured: boolean;
  /** The member is on the sign-in page; links that come in meanwhile must not take them away. */
  isAuthInProgress: boolean;
  setIsExponeaConfigured(isConfigured: boolean): void;
  setIsAuthInProgress(isInProgress: boolean): void;
}

/** Switches of this run of the app. */
export const useSystemStore = create<SystemState>()((set) => ({
  isExponeaConfigured: false,
  isAuthInProgress: false,
  setIsExponeaConfigured: (isExponeaConfigured) => set({ isExponeaConfigured }),
  setIsAuthInProgress: (isAuthInProgress) => set({ isAuthInProgress }),
}));
