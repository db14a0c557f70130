// One folder for each kind of section, with its blocks, its drawing and its reports; `parts` are what several draw.
// A page names the kinds that it knows, and may hand in its own reports for one: see `features/home/homeSections.ts`.
export { campaignHub, isCampaignLive } from './campaign-hub';
export { expiryNotice } from './expiry-notice';
export { FeaturedPromoSection, type FeaturedPromoSectionProps, featuredPromo } from './featured-promo';
export { GiveawaySection, giveaways } from './giveaways';
export { heroPlaceOf, hub } from './hub';
export { LeaderboardSection, type LeaderboardSectionProps, leaderboard } from './leaderboard';
export { BloomreachContentBlock, marketingBlock } from './marketing-block';
export { PageSection } from './PageSection';
export type { BenefitItem } from './parts/benefits/benefitItems';
export { perkList } from './perk-list';
export { personalisedList } from './personalised-list';
export { placements } from './placements';
export { promo } from './promo';
export { type QuickLinkPill, quickLinks, topLevelCategories } from './quick-links';
export { type Properties, type SectionReports, type TrackImpression, reportingAt } from './reports';
export { savedOffers } from './saved-offers';
export {
  type AnySectionKind,
  type ScreenSection,
  type SectionContent,
  type SectionHost,
  type SectionKind,
  type SectionOfKinds,
  type SectionPressEvent,
  readBlock,
} from './section';
export { usePageReports } from './usePageReports';
