/** Each flag with the app's own default, which `POST /reset?flags=off` serves, and the value served at start. */
const FLAGS: Record<string, [byDefault: boolean | string, atStart: boolean | string]> = {
  'apple-pay': [false, true],
  'campaign-redirect': [false, true],
  'conversational-search': [false, true],
  ForceUpdateMinimumAppVersion: ['', ''],
  giveaways: [false, true],
  graduates: [false, true],
  'id-card-flip': [false, true],
  'lifecycle-management': [false, true],
  'new-idf-re-verify-flow': [false, false],
  'new-idf-verify-flow': [false, false],
  'nexalume-fake-door-v2': ['off', 'off'],
  OnboardingFlow: [false, true],
  OnboardingFlowExistingUsers: [false, false],
  'partner-available-at': [false, true],
  'partner-offers-grouping': [false, true],
  'partner-petition-form': [false, true],
  'partner-similar-brands': [false, true],
  placements: [false, true],
  'refresh-ads': [false, false],
  'reverification-modals': [false, true],
  xcam: [false, true],
};

export const flagsAtStart = () => mapFlags(([, atStart]) => atStart);
export const flagsByDefault = () => mapFlags(([byDefault]) => byDefault);

const mapFlags = (pick: (values: [boolean | string, boolean | string]) => boolean | string) =>
  Object.fromEntries(Object.entries(FLAGS).map(([key, values]) => [key, pick(values)]));
