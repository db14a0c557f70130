import { IMAGES_BASE_URL } from '@/config';
import { getIdTokenProfileClaims, useAuth0Store } from '@/identity';
import { queryClient, queryKeyFactory } from '@/network';

import type { MemberAccount } from './account';
import { useAuthStore } from '../authStore';
import { DEFAULT_LOCALE, DEFAULT_REGION } from '../regions';

const textOr = (value: unknown, fallback: string) => (typeof value === 'string' ? value : fallback);

function buildMemberDataFromAppState(id: string, idToken: string | null): MemberAccount {
  const { userIsVerified, userMemberTargets, userIsGraduate, userRegion, userLocale } = useAuthStore.getState();
  const claims = idToken ? getIdTokenProfileClaims(idToken) : null;
  const stateWithoutStatus = claims ? 'Registered' : 'Anon';
  return {
    id,
    name: textOr(claims?.name, ''),
    email: textOr(claims?.email, ''),
    state: userIsVerified ? 'Verified' : stateWithoutStatus,
    userType: userMemberTargets === 'staff' ? 'Staff' : 'Student',
    photoUrl: textOr(claims?.picture, `${IMAGES_BASE_URL}/avatar.png`),
    isGraduate: userIsGraduate ?? false,
    regionCode: textOr(userRegion, DEFAULT_REGION),
    cultureCode: textOr(userLocale, DEFAULT_LOCALE),
    createdOn: null,
    expires: null,
    registrationSite: null,
    emailOptIn: false,
    isComplete: false,
    photoIsSet: false,
    institution: '',
    sex: 'Unisex',
  };
}

/** Stands in for the account, for identities only, until the first answer; none while nobody can be told apart. */
export function generateInitialMemberData(): MemberAccount | undefined {
  try {
    const { quorvex_id: memberId, idToken } = useAuth0Store.getState();
    const id = memberId || queryClient.getQueryData<string | null>(queryKeyFactory.cookies.tid());
    return id ? buildMemberDataFromAppState(id, idToken) : undefined;
  } catch {
    return undefined;
  }
}
