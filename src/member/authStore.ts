import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

import { DEFAULT_LOCALE, DEFAULT_REGION, defaultLocaleOf, deviceRegion, isSupportedRegion } from './regions';
import { useSearchStore } from './stores/searchStore';

export type MemberType = 'student' | 'graduate' | 'staff';

interface MemberContext {
  /** Language and region of the content that the app asks for. */
  userLocale: string;
  userRegion: string;
  /** The region was picked by hand, so an anonymous account doesn't change it. */
  userRegionOverridden: boolean;
  userIsGraduate: boolean;
  userIsVerified: boolean;
  userMemberTargets: MemberType;
}

interface MemberContextActions {
  setUserLocale(locale: string): void;
  setUserRegion(region: string): void;
  setUserRegionOverridden(isOverridden: boolean): void;
  setUserIsGraduate(isGraduate: boolean): void;
  setUserIsVerified(isVerified: boolean): void;
  setUserMemberTargets(type: MemberType): void;
  /** Puts the region on that of the phone, or on Great Britain. */
  setDefaultUserRegion(): void;
  /** Forgets what only holds for a signed-in member. */
  forgetStatus(): void;
  clear(): void;
}

const NO_STATUS = { userIsGraduate: false, userIsVerified: false, userMemberTargets: 'student' } as const;

const DEFAULTS: MemberContext = {
  userLocale: DEFAULT_LOCALE,
  userRegion: DEFAULT_REGION,
  userRegionOverridden: false,
  ...NO_STATUS,
};

/** What the app knows of the member outside the tokens. */
export const useAuthStore = create<MemberContext & MemberContextActions>()(
  persist(
    (set) => ({
      ...DEFAULTS,
      setUserLocale: (userLocale) => set({ userLocale }),
      setUserRegion: (userRegion) => set({ userRegion }),
      setUserRegionOverridden: (userRegionOverridden) => set({ userRegionOverridden }),
      setUserIsGraduate: (userIsGraduate) => set({ userIsGraduate }),
      setUserIsVerified: (userIsVerified) => set({ userIsVerified }),
      setUserMemberTargets: (userMemberTargets) => set({ userMemberTargets }),
      setDefaultUserRegion: () => set({ userRegion: deviceRegion() ?? DEFAULT_REGION }),
      forgetStatus: () => set(NO_STATUS),
      clear: () => set(DEFAULTS),
    }),
    { name: 'useAuthStore-storage', storage: jsonStorage(persistedStorage) },
  ),
);

export const useSupportedRegion = () => useAuthStore((state) => isSupportedRegion(state.userRegion));

/** The member picks another region by hand. */
export function updateMemberRegion(region: string) {
  const { setUserRegion, setUserRegionOverridden, setUserLocale } = useAuthStore.getState();
  setUserRegion(region);
  setUserRegionOverridden(true);
  setUserLocale(defaultLocaleOf(region));
  useSearchStore.getState().clear();
}
