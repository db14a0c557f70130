import { useIsSignedIn } from '@/identity';
import { usePrivacyStore } from '@/reporting';

/** Whether the marketing platform may be asked what suits the member. */
export function usePersonalisation(showToAnonymousUsers: boolean) {
  const hasConsent = usePrivacyStore((state) => state.consentStatuses.bloomReach);
  const isSignedIn = useIsSignedIn();
  return { hasConsent, isAllowed: hasConsent && (isSignedIn || showToAnonymousUsers) };
}
