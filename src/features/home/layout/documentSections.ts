import type { Href } from 'expo-router';

import { type AppHomeScreenBlock, AppHomeScreenSchema, type PayloadListResponse } from '@/data';
import { applyAlternatingBackgroundProps } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { calculateHref, isPerkUrl } from '@/links';

import type { QuickLinkPill } from '../sections/announcements/QuickLinksSection';
import { trimListName } from '../sections/benefits/listFeedName';
import { heroPlaceOf } from './heroPlaces';
import type { HomeSection } from './homeSections';
import { isCampaignLive } from './isCampaignLive';

/** Kinds of sections that the member may not see. */
export interface AllowedSections {
  giveaways: boolean;
  placements: boolean;
  expiryBanner: boolean;
}

function isAllowed({ blockType }: AppHomeScreenBlock, allowed: AllowedSections) {
  switch (blockType) {
    case 'app-giveaway-section':
      return allowed.giveaways;
    case 'app-placement-section':
      return allowed.placements;
    case 'app-lifecycle-management-section':
      return allowed.expiryBanner;
    default:
      return true;
  }
}

type BlockOf<Type extends AppHomeScreenBlock['blockType']> = Extract<AppHomeScreenBlock, { blockType: Type }>;
type Announcement = BlockOf<'app-campaign-hub-section' | 'app-disrupter-hub-section'>;

const isAnnouncement = (block: AppHomeScreenBlock): block is Announcement =>
  block.blockType === 'app-campaign-hub-section' || block.blockType === 'app-disrupter-hub-section';

/** Nothing for a campaign that isn't on: then there is nothing to announce. */
function destinationOf(block: Announcement): Href | undefined {
  if (block.blockType === 'app-disrupter-hub-section') {
    return calculateHref(block.destination, block.title, block.colour) ?? '/+not-found';
  }
  const { name, config } = block.campaignPage;
  if (!name || !isCampaignLive(config.dateSettings?.startDate, config.dateSettings?.endDate)) return undefined;
  const [title, color] = [block.title, block.colour].map((value) => encodeURIComponent(value ?? ''));
  return `/campaigns/${name}?title=${title}&color=${color}`;
}

function toPill(block: Announcement): QuickLinkPill[] {
  const destination = destinationOf(block);
  if (!block.includeInQuickLinks || !destination) return [];
  const name = block.title ?? '';
  const id = block.blockType === 'app-campaign-hub-section' ? block.campaignPage.id : (block.id ?? block.destination);
  return [{ id, name, displayName: name, Icon: Icons.TickRosette, destination }];
}

const withColour = (backgroundColor: string | null) =>
  backgroundColor ? { backgroundProps: { backgroundColor } } : {};

/** The number keeps adverts apart that ask for the same. */
function toSection(block: AppHomeScreenBlock, number: number, pills: QuickLinkPill[]): HomeSection | undefined {
  switch (block.blockType) {
    case 'app-promo-carousel-block': {
      const { placement, keywords, count } = block;
      return { type: 'promo', props: { placement, keywords, count, uniqueCacheKey: `home-promo-section-${number}` } };
    }
    case 'app-placement-section': {
      const { placement, keywords, count, title } = block;
      const uniqueCacheKey = `home-placement-section-${number}`;
      return { type: 'placements', props: { placement, keywords, count, title, uniqueCacheKey } };
    }
    case 'app-category-quick-links':
      return { type: 'quick-links', props: { additionalPills: pills } };
    case 'app-giveaway-section':
      return { type: 'giveaway', props: {} };
    case 'app-lifecycle-management-section':
      return { type: 'lifecycle-management', props: {} };
    case 'app-saved-offers-homepage-section':
      return { type: 'saved-offers', props: { title: block.title } };
    case 'app-perk-list-section':
      return { type: 'perk', props: { title: block.title ?? undefined, listName: trimListName(block.list) } };
    case 'app-hub-feed-section': {
      const { personalised, title, feed, filters, personalisation, analytics } = block;
      return {
        type: 'hub',
        props: {
          personalised,
          personalisation: {
            recommendationId: personalisation.recommendationId ?? '',
            fillWithRandom: personalisation.fillWithRandom,
            showToAnonymousUsers: personalisation.showToAnonymousUsers ?? false,
            bloomreachAnonUserId: personalisation.bloomreachAnonUserId ?? undefined,
          },
          trackingPlacementId: analytics?.placement ?? 'hub-section',
          title: title ?? undefined,
          feedName: feed,
          data: { filter: filters },
          heroIndex: personalised ? 0 : heroPlaceOf(feed, filters),
        },
      };
    }
    case 'app-campaign-hub-section':
    case 'app-disrupter-hub-section': {
      const destination = destinationOf(block);
      if (!destination) return undefined;
      return {
        type: 'campaign-hub',
        props: { title: block.title ?? '', imageUrl: block.image ?? undefined, destination },
        ...withColour(block.colour),
      };
    }
    case 'app-personalised-list-section': {
      const { title, size, personalisation, fallback, sectionActionTitle, seeAllSize, analytics } = block;
      return {
        type: 'personalised-list',
        props: {
          title,
          size,
          recommendationId: personalisation.recommendationId,
          fillWithRandom: personalisation.fillWithRandom,
          showToAnonymousUsers: personalisation.showToAnonymousUsers ?? false,
          bloomreachAnonUserId: personalisation.bloomreachAnonUserId ?? undefined,
          fallback:
            fallback.type === 'list'
              ? { title: fallback.title, type: 'list', list: fallback.list }
              : { title: fallback.title, type: 'feed', feed: fallback.feed, filters: fallback.filters ?? undefined },
          sectionActionTitle: sectionActionTitle ?? '',
          seeAllSize: seeAllSize ?? undefined,
          trackingPlacementId: analytics.placement,
        },
      };
    }
    case 'leaderboard': {
      const { title, source, section, list } = block;
      return { type: 'leaderboard', props: { title, source, section, list }, ...withColour(section.backgroundColour) };
    }
    case 'featured-promo': {
      const { section, featuredItem } = block;
      return {
        type: 'featured-promo',
        props: { sectionTitle: section.title, featuredItem },
        isTargetUrlPerkUrl: isPerkUrl(featuredItem.targetUrl),
        ...withColour(section.backgroundColour),
      };
    }
    case 'bloomreach-content-block':
      return { type: 'bloomreach-content-block', props: { placeholderId: block.text }, plainBackground: true };
  }
}

/** The layout that the editors made; null when there is none that can be used. */
export function selectAndTransformRemoteConfig({ docs }: PayloadListResponse, allowed: AllowedSections) {
  const pageContent = AppHomeScreenSchema.safeParse(docs[0]).data?.content.pageContent;
  if (!pageContent) return null;
  const blocks = pageContent.filter((block) => isAllowed(block, allowed));
  const pills = blocks.filter(isAnnouncement).flatMap(toPill);
  const sections = blocks.flatMap((block, number) => toSection(block, number, pills) ?? []);
  return applyAlternatingBackgroundProps(sections);
}
