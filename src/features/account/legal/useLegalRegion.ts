import { useAuthStore, useGetMemberAccount } from '@/member';

/** Whose law holds: that of the account, or of the region that a visitor has picked. */
export function useLegalRegion() {
  const { data: account } = useGetMemberAccount();
  const { userRegion, userLocale, userRegionOverridden } = useAuthStore();
  const own = { regionCode: userRegion, cultureCode: userLocale };
  if (userRegionOverridden || !account) return own;
  return {
    regionCode: account.regionCode || own.regionCode,
    cultureCode: account.cultureCode || own.cultureCode,
  };
}
