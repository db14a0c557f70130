// One folder for each kind of section: its `index.ts` holds its blocks and its reports, beside it stands its drawing.
// `section.ts` says what a kind consists of, `perk-list` is a plain example, and `parts` are what several draw.
// A page names the kinds that it knows: see `features/home/layout/homeSections.ts`.
export { campaignHub, isCampaignLive } from './campaign-hub';
export { expiryNotice } from './expiry-notice';
export { FeaturedPromoSection, type FeaturedPromoSectionProps, featuredPromo } from './featured-promo';
export { GiveawaySection, giveaways } from './giveaways';
export { heroPlaceOf, hub } from './hub';
export { HUB_SIZE } from './hub/heroes';
export { CarouselTile, buildCarouselConfig, useCarouselCardWidth } from './hub/HubSection';
export { LeaderboardSection, type LeaderboardSectionProps, leaderboard } from './leaderboard';
export { BloomreachContentBlock, marketingBlock } from './marketing-block';
export { PageSection } from './PageSection';
export { advertOf, clickUrls, impressionUrls } from './parts/adverts/reports';
export {
  type SlotItem,
  advertContext,
  useAdvertSlots,
  useAreAdvertsOverdue,
  useOnLeaving,
} from './parts/adverts/useAdvertSlots';
export { BenefitRow } from './parts/benefits/BenefitRow';
export { BenefitTile } from './parts/benefits/BenefitTile';
export { type BenefitItem, LOADING_ITEM, feedItems, recommendedItems } from './parts/benefits/benefitItems';
export { openBenefit } from './parts/benefits/openBenefit';
export { usePersonalisation } from './parts/benefits/usePersonalisation';
export { perkList } from './perk-list';
export { personalisedList } from './personalised-list';
export { placements } from './placements';
export { promo } from './promo';
export { type QuickLinkPill, quickLinks, topLevelCategories } from './quick-links';
export { type Properties, type SectionReports, type TrackImpression, identify, reportingAt } from './reports';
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
