import { z } from 'zod';

import { isPerkUrl } from '@/links';
import {
  type AnySectionKind,
  type SectionOfKinds,
  featuredPromo,
  leaderboard,
  marketingBlock,
  personalisedList,
  readBlock,
} from '@/sections';

import { adSlot } from '../sections/adSlot';
import { fullBleedPromo } from '../sections/fullBleedPromo';
import { savePartners } from '../sections/savePartners';
import { analytics, colour, maybeWords, onColour, words } from './fields';

const leaderboardBlock = readBlock(
  z.object({
    blockType: z.literal('leaderboard'),
    title: words,
    source: z.object({ recommendationId: z.string(), bloomreachAnonUserId: maybeWords }),
    section: z.object({
      variant: z.enum(['leaderboard', 'rail']).catch('leaderboard'),
      size: z.number(),
      backgroundColour: colour,
    }),
    list: z.object({ size: z.number().nullish(), headerColour: colour }).nullish(),
  }),
  ({ title, source, section, list }) => ({
    props: { title, source, section, list: list ?? {} },
    ...onColour(section.backgroundColour),
  }),
);

const featuredPromoBlock = readBlock(
  z.object({
    blockType: z.literal('featured-promo'),
    section: z.object({ title: words, backgroundColour: colour }),
    featuredItem: z.object({ title: words, text: words, imageUrl: words, targetUrl: words }),
  }),
  ({ section, featuredItem }) => ({
    props: { sectionTitle: section.title, featuredItem },
    isTargetUrlPerkUrl: isPerkUrl(featuredItem.targetUrl),
    ...onColour(section.backgroundColour),
  }),
);

const personalisedListBlock = readBlock(
  z.object({
    blockType: z.literal('app-personalised-list-section'),
    title: words,
    size: z.number().catch(0),
    personalisation: z.object({
      recommendationId: words,
      fillWithRandom: z.boolean().catch(false),
      showToAnonymousUsers: z.boolean().catch(false),
      bloomreachAnonUserId: maybeWords,
    }),
    fallback: z.object({ title: words, type: maybeWords, list: words, feed: words, filters: maybeWords }),
    analytics,
    sectionActionTitle: words,
    seeAllSize: z.number().optional().catch(undefined),
  }),
  ({ personalisation, fallback, analytics: { placement }, title, size, sectionActionTitle, seeAllSize }) => ({
    props: {
      ...{ title, size, sectionActionTitle, seeAllSize, ...personalisation },
      fallback:
        fallback.type === 'list'
          ? { title: fallback.title, type: 'list' as const, list: fallback.list }
          : { title: fallback.title, type: 'feed' as const, feed: fallback.feed, filters: fallback.filters },
      trackingPlacementId: placement,
    },
  }),
);

/** On campaign pages, reports tell less of what is seen in a leaderboard. */
const leaderboardReports: typeof leaderboard.reports = (section) => {
  const { seen, ...others } = leaderboard.reports!(section);
  return {
    ...others,
    seen(item, key) {
      const { feedType, benefitId, ...seenHere } = seen?.(item, key) ?? {};
      return item.data.benefit && { ...seenHere, isSaveable: 'FALSE' };
    },
  };
};

/** Every kind of section that a campaign page can have, by the name that its rows carry. */
export const CAMPAIGN_SECTIONS = {
  'save-partners': savePartners,
  'ad-slot': adSlot,
  leaderboard: { ...leaderboard, blocks: [leaderboardBlock], reports: leaderboardReports },
  'featured-promo': { ...featuredPromo, blocks: [featuredPromoBlock] },
  'fullbleed-promo': fullBleedPromo,
  'personalised-list': { ...personalisedList, blocks: [personalisedListBlock] },
  'bloomreach-content-block': marketingBlock,
};

export type CampaignSection = SectionOfKinds<typeof CAMPAIGN_SECTIONS>;

export const kindOf = ({ type }: Pick<CampaignSection, 'type'>): AnySectionKind => CAMPAIGN_SECTIONS[type];
