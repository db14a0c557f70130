import { useIsSignedIn } from '@/identity';
import { usePrivacyStore } from '@/reporting';

interface Audience {
  showToAnonymousUsers?: boolean;
  /** An anonymous profile to recommend for. It's nobody's, so it needs no consent. */
  anonUserId?: string;
}

/** Whether the marketing platform may be asked what suits the member. */
export function usePersonalisation({ showToAnonymousUsers = false, anonUserId }: Audience = {}) {
  const hasConsent = usePrivacyStore((state) => state.consentStatuses.bloomReach);
  const isSignedIn = useIsSignedIn();
  return { hasConsent, isAllowed: Boolean(anonUserId) || (hasConsent && (isSignedIn || showToAnonymousUsers)) };
}
