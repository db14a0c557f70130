import { useEffect, useRef, useState } from 'react';

import { useAuth0Store } from '@/identity';
import { getLanguage } from '@/locales';
import { featureFlags } from '@/platform/feature-flags';
import { EXPONEA_PROPERTIES, Exponea, type MemberTraits, identifyToServices, quietly, segment } from '@/reporting';

import { type MemberAccount, type MemberState, useGetMemberAccount } from './account/account';
import { isRenewed } from './account/lifecycle';
import { type MemberType, useAuthStore } from './authStore';
import { DEFAULT_LOCALE, DEFAULT_REGION, defaultLocaleOf, deviceRegion, isSupportedRegion } from './regions';
import { useMemberScopedGraduatedModalStore } from './stores/graduatedModalStore';

export function calculateMemberType({
  userType,
  isGraduate,
}: Pick<MemberAccount, 'userType' | 'isGraduate'>): MemberType {
  if (userType === 'Staff') return 'staff';
  return isGraduate ? 'graduate' : 'student';
}

/** A member keeps the region of their account; a visitor from elsewhere gets that of the phone. */
export function resolveRegionAndCulture(isAnonymous: boolean, regionCode: string, cultureCode: string) {
  if (!isAnonymous || isSupportedRegion(regionCode)) return { region: regionCode, culture: cultureCode };
  const region = deviceRegion();
  return region ? { region, culture: defaultLocaleOf(region) } : { region: DEFAULT_REGION, culture: DEFAULT_LOCALE };
}

const VERIFICATION_TYPES: Partial<Record<MemberState, string>> = {
  Verified: 'reverification',
  Expired: 'reverification',
  Registered: 'FTV',
  PartRegistered: 'FTV',
};

const traitsOf = (account: MemberAccount, region: string): MemberTraits => ({
  userState: account.state,
  memberType: calculateMemberType(account),
  region,
  verificationType: VERIFICATION_TYPES[account.state],
  createdOn: account.createdOn ?? undefined,
  expiresOn: account.expires ?? undefined,
});

function fillStores(account: MemberAccount, isRegionOfAccount: boolean) {
  const store = useAuthStore.getState();
  store.setUserIsGraduate(account.isGraduate);
  store.setUserMemberTargets(calculateMemberType(account));
  store.setUserIsVerified(account.state === 'Verified');
  if (!isRegionOfAccount || !account.regionCode) return;
  const { region, culture } = resolveRegionAndCulture(
    account.state === 'Anon',
    account.regionCode,
    account.cultureCode,
  );
  store.setUserRegion(region);
  store.setUserLocale(culture);
  store.setUserRegionOverridden(false);
}

/** Without traits while the account is only a placeholder. */
function describe(account: MemberAccount, region: string, isPlaceholder: boolean) {
  const isAnonymous = account.state === 'Anon';
  if (!isPlaceholder) {
    const { deviceLanguagePreference } = EXPONEA_PROPERTIES;
    void quietly('exponea', () => Exponea.setCustomerProperty(deviceLanguagePreference, getLanguage()));
  }
  void segment.identify({
    ...(isAnonymous ? { anonymousId: account.id } : { userId: account.id }),
    traits: isPlaceholder ? undefined : traitsOf(account, region),
  });
  const { id, cultureCode, state, userType, isGraduate } = account;
  const attributes = { regionCode: region, cultureCode, state, userType, isGraduate };
  void quietly('launchDarkly', () => featureFlags.identify({ id, isAnonymous, attributes }));
}

const NOBODY = { id: '', fingerprint: '', expires: null as string | null };

/**
 * Keeps all that depends on who the member is in step with their account. Gives the identifier of the last account that
 * was theirs, or false before the first.
 */
export function useSyncMemberState({ isAuthReady = true } = {}): string | false {
  const { data: account, isPlaceholderData } = useGetMemberAccount({ enabled: isAuthReady, withPlaceholderData: true });
  const memberId = useAuth0Store((state) => state.quorvex_id);
  const userRegion = useAuthStore((state) => state.userRegion);
  const isRegionOverridden = useAuthStore((state) => state.userRegionOverridden);
  const [knownMember, setKnownMember] = useState<string | false>(false);
  const last = useRef(NOBODY);

  const isOfOther = Boolean(memberId) && memberId !== account?.id; // of whoever was here before
  if (isAuthReady && account?.state && !isOfOther && account.id !== knownMember) setKnownMember(account.id);

  useEffect(() => {
    if (!isAuthReady) return;
    if (!account) {
      last.current = NOBODY; // whoever comes back is told to the services anew
      return;
    }
    if (isOfOther) return;

    const isRegionOfAccount = account.state !== 'Anon' || !isRegionOverridden;
    if (!isPlaceholderData) fillStores(account, isRegionOfAccount);
    // What the member was told and decided about the old status doesn't hold for the new one.
    if (account.id === last.current.id && isRenewed(account, last.current.expires)) {
      useMemberScopedGraduatedModalStore.getState().clear();
    }

    const fingerprint = JSON.stringify({ member: account, isPlaceholderData });
    if (account.state && fingerprint !== last.current.fingerprint) {
      if (account.id !== last.current.id) identifyToServices(account.id);
      describe(account, isRegionOfAccount ? account.regionCode : userRegion, isPlaceholderData);
    }
    last.current = { id: account.id, fingerprint, expires: account.expires };
  }, [account, isPlaceholderData, isAuthReady, isOfOther, userRegion, isRegionOverridden]);

  return knownMember;
}
