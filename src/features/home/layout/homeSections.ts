import type { SectionBackgroundProps } from '@/design-system';

import type { CampaignHubSectionProps } from '../sections/CampaignHubSection';
import type { FeaturedPromoSectionProps } from '../sections/FeaturedPromoSection';
import type { HubSectionProps } from '../sections/HubSection';
import type { LeaderboardSectionProps } from '../sections/LeaderboardSection';
import type { PerkSectionProps } from '../sections/PerkSection';
import type { PersonalisedListSectionProps } from '../sections/PersonalisedListSection';
import type { PlacementSectionProps } from '../sections/PlacementSection';
import type { QuickLinkPill } from '../sections/QuickLinksSection';
import type { SavedOffersSectionProps } from '../sections/SavedOffersSection';
import type { AdvertSectionProps } from '../sections/useAdvertSlots';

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
