import type { SavedItem } from '../server/state';
import { benefitId, partnerId } from './identifiers';

export { benefits, findBenefit, findPerk, type Benefit, type BenefitSample } from './benefits';
export { documentsIn, walletCampaignIn } from './documents';
export { benefitsOfPartner, findFeed, findRelated, type Feed } from './feeds';
export { findGiveaway } from './giveaways';
export { findPartner, partners, picture, type Partner } from './partners';
export { findPlacements, findPost, findPostContent, findPosts } from './posts';
export { findRecommendations } from './recommendations';
export { cultureOf, hasContent, inRegion } from './regions';

/** By the member's short name. */
export const savedAtStart: Record<string, SavedItem[]> = {
  ada: [
    {
      id: benefitId('0101'),
      type: 'PERK',
      createdAt: '@now-1d',
      channel: 'online',
      subdomain: 'larkfield',
      region: 'GB',
      isBoosted: false,
      partnerId: partnerId('01'),
    },
    {
      id: benefitId('1601'),
      type: 'PERK',
      createdAt: '@now-1d2h',
      channel: 'online',
      subdomain: 'bramblo',
      region: 'GB',
      isBoosted: false,
      partnerId: partnerId('16'),
    },
    { id: partnerId('16'), type: 'BRAND', createdAt: '@now-1d3h', isAutoSaved: true },
    { id: benefitId('1703'), type: 'OFFER', createdAt: '@now-2d' },
    { id: partnerId('01'), type: 'BRAND', createdAt: '@now-3d', isAutoSaved: false },
    // From a time when people could be followed; nobody shows them any more.
    { id: 'someone', type: 'USER', createdAt: '@now-4d' },
  ],
};
