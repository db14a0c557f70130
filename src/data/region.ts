import { useAuthStore } from '@/member';

/** Region of the content to ask for: the caller's, else the member's as it is now. */
export const regionNow = (regionCode?: string) => regionCode ?? useAuthStore.getState().userRegion;

/** The same for hooks, which follow the member's region. */
export function useRegion(regionCode?: string) {
  const userRegion = useAuthStore((state) => state.userRegion);
  return regionCode ?? userRegion;
}
