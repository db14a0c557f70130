// `layout` decides which sections the tab has, `sections` draw them and open what is pressed, `reports` say what
// analytics hear of it. Campaign and category pages show some of the sections too.
export { HomeScreen } from './HomeScreen';
export type { ScreenSection } from './layout/homeSections';
export { isCampaignLive } from './layout/isCampaignLive';
export { useGetHomeScreenQueryKeys } from './layout/useGetHomeScreenQueryKeys';
export { useHomeScreenConfig } from './layout/useHomeScreenConfig';
export type { BenefitItem } from './sections/benefits/benefitItems';
export { FeaturedPromoSection, type FeaturedPromoSectionProps } from './sections/announcements/FeaturedPromoSection';
export { LeaderboardSection, type LeaderboardSectionProps } from './sections/benefits/LeaderboardSection';
export {
  PersonalisedListSection,
  type PersonalisedListSectionProps,
} from './sections/benefits/PersonalisedListSection';
export { PromoSection, type PromoSectionProps } from './sections/adverts/PromoSection';
export type { SectionPressEvent } from './sections/sectionHost';
export type { SlotItem } from './sections/adverts/useAdvertSlots';
