export { benefits, findBenefit, findPerk, type Benefit, type BenefitSample } from './benefits';
export { documentsIn, walletCampaignIn } from './documents';
export { benefitsOfPartner, findFeed, findRelated, offers, type Feed } from './feeds';
export { findGiveaway } from './giveaways';
export { findPartner, partners, picture, type Partner } from './partners';
export { findPlacements, findPost, findPostContent, findPosts } from './posts';
export { findRecommendations } from './recommendations';
export { cultureOf, hasContent, inRegion } from './regions';
export { manySaved, savedAtStart } from './saved';
