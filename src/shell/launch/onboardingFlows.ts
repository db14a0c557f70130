import { useAuth0Store } from '@/identity';
import { useFlag, useGetMemberAccount, useMemberScopedOnboardingFlowStore } from '@/member';

import type { LaunchFlowResult } from './decideAction';
import { useInitialDeepLink } from './useInitialDeepLink';

/** The journey for a member who has just registered and proved their status. */
export function useOnboardingFlow(): LaunchFlowResult {
  const isFlowOn = useFlag('OnboardingFlow', false);
  const hasJustRegistered = useAuth0Store((state) => state.user?.authentication_action === 'register');
  const { data: account } = useGetMemberAccount();
  const { hasSeenOnboardingFlow, isHydratedForCurrentMember } = useMemberScopedOnboardingFlowStore();
  const isDue =
    isFlowOn &&
    hasJustRegistered &&
    account?.state === 'Verified' &&
    isHydratedForCurrentMember() &&
    !hasSeenOnboardingFlow;
  return { isLoading: false, action: isDue && 'onboarding-flow' };
}

/** The same journey, offered to members from before it existed. */
export function usePersonalizeApp(): LaunchFlowResult {
  const isFlowOn = useFlag('OnboardingFlowExistingUsers', false);
  const initialLink = useInitialDeepLink();
  const { data: account } = useGetMemberAccount();
  const { hasSeenOnboardingFlow, isHydratedForCurrentMember } = useMemberScopedOnboardingFlowStore();

  if (initialLink === null || !account?.state || !isHydratedForCurrentMember()) return { isLoading: true, action: false };
  const isDue = isFlowOn && account.state === 'Verified' && initialLink === false && !hasSeenOnboardingFlow;
  return { isLoading: false, action: isDue && 'personalize-app' };
}
