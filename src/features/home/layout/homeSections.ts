import type { SectionBackgroundProps } from '@/design-system';

import type { PlacementSectionProps } from '../sections/adverts/PlacementSection';
import type { AdvertSectionProps } from '../sections/adverts/useAdvertSlots';
import type { CampaignHubSectionProps } from '../sections/announcements/CampaignHubSection';
import type { FeaturedPromoSectionProps } from '../sections/announcements/FeaturedPromoSection';
import type { QuickLinkPill } from '../sections/announcements/QuickLinksSection';
import type { HubSectionProps } from '../sections/benefits/HubSection';
import type { LeaderboardSectionProps } from '../sections/benefits/LeaderboardSection';
import type { PerkSectionProps } from '../sections/benefits/PerkSection';
import type { PersonalisedListSectionProps } from '../sections/benefits/PersonalisedListSection';
import type { SavedOffersSectionProps } from '../sections/saved/SavedOffersSection';

/** One entry of a screen that is a list of sections. Each screen has its own kinds. */
export interface ScreenSection<Type extends string = string, Props = unknown> {
  type: Type;
  props: Props;
  backgroundProps?: SectionBackgroundProps;
  /** Asks for the default background, and never for an arc below. */
  plainBackground?: boolean;
  /** Analytics tell perks from announcements. */
  isTargetUrlPerkUrl?: boolean;
  analyticsPlacement?: string;
}

type NoProps = Record<string, never>;

export type HomeSection =
  | ScreenSection<'promo', AdvertSectionProps>
  | ScreenSection<'quick-links', { additionalPills?: QuickLinkPill[] }>
  | ScreenSection<'perk', PerkSectionProps>
  | ScreenSection<'hub', HubSectionProps>
  | ScreenSection<'campaign-hub', CampaignHubSectionProps>
  | ScreenSection<'giveaway', NoProps>
  | ScreenSection<'placements', PlacementSectionProps>
  | ScreenSection<'saved-offers', SavedOffersSectionProps>
  | ScreenSection<'personalised-list', PersonalisedListSectionProps>
  | ScreenSection<'lifecycle-management', NoProps>
  | ScreenSection<'leaderboard', LeaderboardSectionProps>
  | ScreenSection<'featured-promo', FeaturedPromoSectionProps>
  | ScreenSection<'bloomreach-content-block', { placeholderId: string }>;

export type HomeSectionType = HomeSection['type'];

export type SectionOf<Type extends HomeSectionType> = Extract<HomeSection, { type: Type }>;
