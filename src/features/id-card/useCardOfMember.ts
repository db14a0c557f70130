import { type MemberAccount, useAuth } from '@/member';

import type { IdCardProps } from './useIdCardProps';

/** What a member's card says of them. The sign-in knows their name before the account does. */
export function useCardOfMember(account: MemberAccount) {
  const { a0User } = useAuth();
  return {
    name: account.name || a0User?.name || '',
    state: account.state,
    avatar: account.photoIsSet ? account.photoUrl : undefined,
    institution: account.institution ?? '',
    expires: account.expires ?? '',
    isGraduate: account.isGraduate ?? false,
  } satisfies Partial<IdCardProps>;
}
