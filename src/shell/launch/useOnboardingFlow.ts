import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { create } from 'zustand';

import { useHomeTouches } from '@/features/home';
import { useAuth0Store } from '@/identity';
import { useFlag, useGetMemberAccount, useMemberScopedOnboardingFlowStore } from '@/member';

import { useInitialDeepLink } from '../links/useInitialDeepLink';
import type { LaunchFlowResult } from './decideAction';

/** Who has had the journey on screen since the start of the app, whatever came of it. */
const useOpenedJourneyStore = create<{ memberId?: string }>(() => ({}));

const touchesNow = () => useHomeTouches.getState().touches;

/** The journey opens once in each run of the app, and only over the home tab: before the member does anything there. */
function useIsRightMoment(memberId: string | undefined) {
  const pathname = usePathname();
  const isHome = pathname === '/';
  const [visit, setVisit] = useState({ isHome, touches: touchesNow() });
  if (visit.isHome !== isHome) setVisit({ isHome, touches: touchesNow() });
  const isHomeUntouched = useHomeTouches(({ touches }) => touches === visit.touches);

  const isOpen = pathname === '/onboarding-journey';
  const hasBeenOpen = useOpenedJourneyStore((state) => state.memberId === memberId);
  useEffect(() => {
    if (isOpen) useOpenedJourneyStore.setState({ memberId });
  }, [isOpen, memberId]);
  return isHome && isHomeUntouched && !hasBeenOpen;
}

/** False for each fact that isn't known yet. */
function useMember() {
  const { data: account } = useGetMemberAccount();
  return {
    isFree: useIsRightMoment(account?.id),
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
  const { isFree, isKnown, isVerified, hasSeenJourney } = useMember();
  const isDue = isFlowOn && hasJustRegistered && isFree && isKnown && isVerified && !hasSeenJourney;
  return { isLoading: false, action: isDue && 'onboarding-flow' };
}

/** The same journey, offered to members from before it existed. */
export function usePersonalizeApp(): LaunchFlowResult {
  const isFlowOn = useFlag('OnboardingFlowExistingUsers', false);
  const initialLink = useInitialDeepLink();
  const { isFree, isKnown, isVerified, hasSeenJourney } = useMember();
  if (initialLink === null || !isKnown) return { isLoading: true, action: false };
  const isDue = isFlowOn && isFree && isVerified && initialLink === false && !hasSeenJourney;
  return { isLoading: false, action: isDue && 'personalize-app' };
}
