import type { FeedItem } from '@/data';

import type { BenefitItem } from '../sections/benefits/benefitItems';
import type { HubSectionItem, HubSectionProps } from '../sections/benefits/HubSection';
import type { LeaderboardSectionProps } from '../sections/benefits/LeaderboardSection';
import type { PerkSectionItem, PerkSectionProps } from '../sections/benefits/PerkSection';
import type { PersonalisedListSectionProps } from '../sections/benefits/PersonalisedListSection';
import type { SectionPressEvent } from '../sections/sectionHost';
import { type SectionReports, seeAllButton } from './sectionReports';

const SHOPPABLE = { shoppable: 'shoppable' };
const SAVEABLE = { ...SHOPPABLE, isSaveable: 'TRUE' };

const identify = ({ benefit, partner }: FeedItem) => ({
  benefitId: benefit?.id ?? '',
  contentType: benefit?.type ?? 'benefit',
  partnerId: partner?.id ?? '',
});

const identifyWithName = (item: FeedItem) => ({ ...identify(item), contentName: item.benefit?.displayName ?? '' });

export function perkReports({
  listName,
}: PerkSectionProps): SectionReports<PerkSectionItem, SectionPressEvent<PerkSectionItem>> {
  const where = { feedType: `list-${listName}`, placement: listName };
  return {
    seen: ({ data }) => ({ ...where, ...identify(data), ...SAVEABLE }),
    pressed: (press) => {
      if (press.type === 'see-all') return { ...where, ...seeAllButton(press.linkDestination) };
      const { data, linkDestination } = press.item;
      return { ...where, ...identify(data), linkDestination, ...SHOPPABLE };
    },
  };
}

export function hubReports(hub: HubSectionProps): SectionReports<HubSectionItem, SectionPressEvent<HubSectionItem>> {
  const placement = hub.trackingPlacementId || hub.data.filter;
  const describe = ({ data, feedType = hub.feedName }: { data: FeedItem; feedType?: string }, key?: string) => ({
    feedType,
    placement: key === 'promo' ? `hub-promo-${placement}` : placement,
    ...identify(data),
  });
  return {
    seen: (item, key) => ({ ...describe(item, key), ...SAVEABLE }),
    pressed: (press) => {
      if (press.type === 'see-all') {
        return { feedType: press.feedType ?? hub.feedName, placement, ...seeAllButton(press.linkDestination) };
      }
      const { key, linkDestination } = press.item;
      return { ...describe(press.item, key), linkDestination, ...SHOPPABLE };
    },
  };
}

export function personalisedListReports({
  trackingPlacementId,
  title,
}: PersonalisedListSectionProps): SectionReports<BenefitItem, SectionPressEvent<BenefitItem>> {
  const placement = trackingPlacementId || title;
  return {
    seen: ({ data, feedType }) => ({ feedType, placement, ...identifyWithName(data) }),
    pressed: (press) => {
      if (press.type === 'see-all') {
        return { feedType: press.feedType, placement, ...seeAllButton(press.linkDestination) };
      }
      const { data, feedType } = press.item;
      return { feedType, placement, ...identifyWithName(data), linkDestination: '' };
    },
  };
}

export function leaderboardReports({
  section,
}: LeaderboardSectionProps): SectionReports<BenefitItem, SectionPressEvent<BenefitItem>> {
  const placement = section.variant === 'rail' ? 'offer-leaderboard-rail' : 'offer-leaderboard';
  const where = { feedType: 'personalised', placement };
  return {
    seen: ({ data }) => ({ ...where, ...identifyWithName(data), ...SHOPPABLE }),
    pressed: (press) => {
      if (press.type === 'see-all') return { ...where, ...seeAllButton(press.linkDestination) };
      const { data } = press.item;
      const linkDestination = `/partners/${data.partner?.id ?? ''}/view`;
      return { ...where, ...identifyWithName(data), linkDestination, ...SHOPPABLE };
    },
  };
}

const giveaways = { feedType: 'latest-benefits', placement: 'giveaways', ...SHOPPABLE };

export const giveawayReports: SectionReports<FeedItem, { item: FeedItem; index: number }> = {
  seen: (item) => ({ ...giveaways, ...identifyWithName(item), isSaveable: 'FALSE' }),
  pressed: ({ item }) => ({ ...giveaways, ...identifyWithName(item), linkDestination: '' }),
};
