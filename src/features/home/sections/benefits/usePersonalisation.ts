import { useAuth0Store } from '@/identity';
import { usePrivacyStore } from '@/reporting';

/** Whether the marketing platform may be asked what suits the member. */
export function usePersonalisation(showToAnonymousUsers: boolean) {
  const hasConsent = usePrivacyStore((state) => state.consentStatuses.bloomReach);
  const isSignedIn = useAuth0Store((state) => Boolean(state.quorvex_id));
  return { hasConsent, isAllowed: hasConsent && (isSignedIn || showToAnonymousUsers) };
}
