import type { MemberAccount } from '@/member';
import type { TextKey } from '@/locales';

export type StatusAction = 'verify' | 'reverify' | 'grad-flow';

export interface MemberStatus {
  state: MemberAccount['state'];
  isGraduate: boolean;
  /** The member has chosen to go on as a graduate. */
  willBecomeGraduate: boolean;
}

/** What a member can do about their status now, if anything. */
export function statusAction(
  { state, isGraduate, willBecomeGraduate }: MemberStatus,
  isExpiring: boolean,
): { action: StatusAction; label: TextKey } | undefined {
  switch (state) {
    case 'Verified':
      if (isExpiring && !willBecomeGraduate) {
        return { action: 'reverify', label: 'AccountTerms.AccountReverifyAsStudentCTA' };
      }
      return isGraduate || willBecomeGraduate
        ? { action: 'grad-flow', label: 'AccountTerms.AccountChangeStatus' }
        : undefined;
    case 'Registered':
      return { action: 'verify', label: 'AccountTerms.IDCardCompleteVerificationButton' };
    case 'Expired':
      return { action: 'reverify', label: 'BlogTerms.ArticleFooterRegNotVerifiedCopyCTA' };
    default:
      return undefined;
  }
}
