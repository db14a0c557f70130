import { useAuth0Store } from '@/identity';
import { useFlag, useGetMemberAccount, useMemberScopedOnboardingFlowStore } from '@/member';

import { useInitialDeepLink } from '../links/useInitialDeepLink';
import type { LaunchFlowResult } from './decideAction';

/** False for each fact that isn't known yet. */
function useMember() {
  const { data: account } = useGetMemberAccount();
  return {
    isKnown:
      useMemberScopedOnboardingFlowStore((state) => state.isHydratedForCurrentMember()) && Boolean(account?.state),
    isVerified: account?.state === 'Verified',
    hasSeenJourney: useMemberScopedOnboardingFlowStore((state) => state.hasSeenOnboardingFlow),
  };
}

/** The journey for a member who has just registered and proved their status. */
export function useOnboardingFlow(): LaunchFlowResult {
  const isFlowOn = useFlag('OnboardingFlow', false);
  const hasJustRegistered = useAuth0Store((state) => state.user?.authentication_action === 'register');
  const { isKnown, isVerified, hasSeenJourney } = useMember();
  const isDue = isFlowOn && hasJustRegistered && isKnown && isVerified && !hasSeenJourney;
  return { isLoading: false, action: isDue && 'onboarding-flow' };
}

/** The same journey, offered to members from before it existed. */
export function usePersonalizeApp(): LaunchFlowResult {
  const isFlowOn = useFlag('OnboardingFlowExistingUsers', false);
  const initialLink = useInitialDeepLink();
  const { isKnown, isVerified, hasSeenJourney } = useMember();
  if (initialLink === null || !isKnown) return { isLoading: true, action: false };
  const isDue = isFlowOn && isVerified && initialLink === false && !hasSeenJourney;
  return { isLoading: false, action: isDue && 'personalize-app' };
}
