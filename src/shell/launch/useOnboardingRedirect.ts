import { versionName } from '@/config';
import { useAuthStore, useFlag, useOnboardingStore } from '@/member';

import { type OnboardingRedirectAction, decideAction } from './decideAction';
import { useAppsFlyerRedirect } from './useAppsFlyerRedirect';
import { useCampaignRedirect } from './useCampaignRedirect';
import { useGraduateFlow } from './useGraduateFlow';
import { useOnboardingFlow, usePersonalizeApp } from './useOnboardingFlow';

/** Decided anew whenever one of the facts changes; most of them come in only after the start. */
export function useOnboardingRedirect(): OnboardingRedirectAction {
  return decideAction({
    isFreshInstall: !useOnboardingStore((state) => state.isLandingScreenActioned),
    forcedUpdateMinimumVersion: useFlag('ForceUpdateMinimumAppVersion', ''),
    appVersion: versionName,
    userRegionCode: useAuthStore((state) => state.userRegion),
    graduateFlow: useGraduateFlow(),
    onboardingFlow: useOnboardingFlow(),
    personalizeApp: usePersonalizeApp(),
    campaignRedirectFlow: useCampaignRedirect(),
    appsflyerRedirectFlow: useAppsFlyerRedirect(),
  });
}
