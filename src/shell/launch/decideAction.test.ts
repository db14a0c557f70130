import { type LaunchFlowResult, decideAction } from './decideAction';
import { isVersionGreaterThanMinimum } from './isVersionGreaterThanMinimum';

it.each([
  ['2.0.0', '1.5.0', true],
  ['1.4.9', '1.5', false],
  ['1.5', '1.5.0', true],
  ['1.10.0', '1.9.9', true],
  ['1.5.0', '1.5.1', false],
])('version %s with the minimum %s: %s', (version, minimum, isEnough) =>
  expect(isVersionGreaterThanMinimum(version, minimum)).toBe(isEnough),
);

const none: LaunchFlowResult<string> = { isLoading: false, action: false };
const calm = {
  isFreshInstall: false,
  forcedUpdateMinimumVersion: '',
  appVersion: '1.0.0',
  userRegionCode: ' gb',
  graduateFlow: none,
  onboardingFlow: none,
  personalizeApp: none,
  campaignRedirectFlow: none,
  appsflyerRedirectFlow: none,
};
const flow = (action: LaunchFlowResult['action'], url?: string): LaunchFlowResult<string> => ({
  isLoading: false,
  action,
  url,
});

const campaignRedirectFlow = flow('campaign-flow', '/c');

it.each([
  ['nothing to do', {}, undefined],
  ['a first start, before everything else', { isFreshInstall: true, userRegionCode: 'XX' }, 'first-time-install'],
  ['an old version', { forcedUpdateMinimumVersion: '1.0.1', userRegionCode: 'XX' }, 'forced-update'],
  ['a version that is new enough', { forcedUpdateMinimumVersion: '1.0.0' }, undefined],
  ['an unknown version', { forcedUpdateMinimumVersion: '9', appVersion: undefined }, undefined],
  ['a region without offers', { userRegionCode: 'NO' }, 'unsupported-region'],
  [
    'a graduate who also has to see the journey',
    { graduateFlow: flow('graduate-flow'), onboardingFlow: flow('onboarding-flow') },
    'graduate-flow',
  ],
  ['a member who has just registered', { onboardingFlow: flow('onboarding-flow') }, 'onboarding-flow'],
  ['a member who can personalise the app', { personalizeApp: flow('personalize-app') }, 'onboarding-flow'],
  ['a graduate while a campaign runs', { graduateFlow: flow('graduate-flow'), campaignRedirectFlow }, 'graduate-flow'],
  [
    'a new member while a campaign runs',
    { onboardingFlow: flow('onboarding-flow'), campaignRedirectFlow },
    'onboarding-flow',
  ],
  ['a campaign without a page', { campaignRedirectFlow: flow('campaign-flow') }, undefined],
  [
    'a campaign before an install link',
    { campaignRedirectFlow, appsflyerRedirectFlow: flow('appsflyer-flow', '/a') },
    'campaign-flow',
  ],
])('%s', (_, change, action) => expect(decideAction({ ...calm, ...change }).action).toBe(action));
