import type { Href } from 'expo-router';

import { isSupportedRegion } from '@/member';

import { isVersionGreaterThanMinimum } from './isVersionGreaterThanMinimum';

/** What a launch flow answers: nothing while it can't decide yet, or when it doesn't apply. */
export interface LaunchFlowResult<Url extends Href = Href> {
  isLoading: boolean;
  action?: 'graduate-flow' | 'onboarding-flow' | 'personalize-app' | 'campaign-flow' | 'appsflyer-flow' | false;
  url?: Url;
}

interface Inputs {
  isFreshInstall: boolean;
  forcedUpdateMinimumVersion: string;
  appVersion: string | undefined;
  userRegionCode: string;
  graduateFlow: LaunchFlowResult;
  onboardingFlow: LaunchFlowResult;
  personalizeApp: LaunchFlowResult;
  campaignRedirectFlow: LaunchFlowResult<string>;
  appsflyerRedirectFlow: LaunchFlowResult;
}

/** These take the place of all main screens. */
const STOPS = ['first-time-install', 'forced-update', 'unsupported-region'] as const;

export type OnboardingRedirectAction =
  | { action: (typeof STOPS)[number] }
  /** These open on top of the main screens. */
  | { action: 'graduate-flow' | 'onboarding-flow' }
  | { action: 'campaign-flow'; url: string }
  | { action: 'appsflyer-flow'; url: Href }
  | { action?: undefined };

export const isStop = ({ action }: OnboardingRedirectAction) => STOPS.some((stop) => stop === action);

const isOutdated = (appVersion: string | undefined, minimum: string) =>
  Boolean(appVersion && minimum) && !isVersionGreaterThanMinimum(appVersion ?? '', minimum);

/** The one thing to do at launch; the first that applies wins. */
export function decideAction(inputs: Inputs): OnboardingRedirectAction {
  const { graduateFlow, onboardingFlow, personalizeApp, campaignRedirectFlow, appsflyerRedirectFlow } = inputs;
  if (inputs.isFreshInstall) return { action: 'first-time-install' };
  if (isOutdated(inputs.appVersion, inputs.forcedUpdateMinimumVersion)) return { action: 'forced-update' };
  if (!isSupportedRegion(inputs.userRegionCode)) return { action: 'unsupported-region' };
  if (graduateFlow.action) return { action: 'graduate-flow' };
  if (onboardingFlow.action || personalizeApp.action) return { action: 'onboarding-flow' };
  if (campaignRedirectFlow.action && campaignRedirectFlow.url) {
    return { action: 'campaign-flow', url: campaignRedirectFlow.url };
  }
  if (appsflyerRedirectFlow.action && appsflyerRedirectFlow.url) {
    return { action: 'appsflyer-flow', url: appsflyerRedirectFlow.url };
  }
  return {};
}
