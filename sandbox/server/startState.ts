import { startMembers } from '../account/members';
import { flagsAtStart } from './flags';
import type { State } from './state';

export const startState = (): State => ({
  members: startMembers(),
  visitor: { regionCode: 'GB', cultureCode: 'en-GB' },
  flags: flagsAtStart(),
  extraBenefits: [],
  tokens: { seconds: 3600 },
  device: {
    consent: null,
    tracking: 'undetermined',
    push: 'undetermined',
    pushToken: 'fcm-token-1',
    photos: 'granted',
    camera: 'granted',
    review: true,
    update: 'none',
    clipboard: 'works',
    opener: 'works',
    launchLink: null,
    marketing: {
      configured: true,
      blocks: {
        home_block: {
          id: 'cb-1',
          name: 'Spring banner',
          action: { type: 'deeplink', name: 'Go', url: '{www}/GB/en-GB/lists/summer' },
        },
      },
    },
  },
});
