import {
  type AnySectionKind,
  type SectionOfKinds,
  campaignHub,
  expiryNotice,
  featuredPromo,
  giveaways,
  hub,
  leaderboard,
  marketingBlock,
  perkList,
  personalisedList,
  placements,
  promo,
  quickLinks,
  savedOffers,
} from '@/sections';

/** Every kind of section that the home tab can have, by the name that its rows carry. */
export const HOME_SECTIONS = {
  promo,
  'quick-links': quickLinks,
  perk: perkList,
  hub,
  'campaign-hub': campaignHub,
  giveaway: giveaways,
  placements,
  'saved-offers': savedOffers,
  'personalised-list': personalisedList,
  'lifecycle-management': expiryNotice,
  leaderboard,
  'featured-promo': featuredPromo,
  'bloomreach-content-block': marketingBlock,
};

export type HomeSection = SectionOfKinds<typeof HOME_SECTIONS>;

export type HomeSectionType = HomeSection['type'];

export const kindOf = ({ type }: Pick<HomeSection, 'type'>): AnySectionKind => HOME_SECTIONS[type];
