import type { Href } from 'expo-router';

import { calculateNavigationTarget } from '@/data';
import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';
import { track } from '@/reporting';
import {
  type SlotItem,
  advertContext,
  advertOf,
  clickUrls,
  impressionUrls,
  useAdvertSlots,
  usePageReports,
} from '@/sections';

import { useSearchScreenAnalytics } from './useSearchScreenAnalytics';

const REQUEST = {
  count: 4,
  placement: 'search',
  keywords: 'category-all',
  uniqueCacheKey: 'search-discover-offers-promos',
};

export interface Discovery {
  item: SlotItem;
  position: number;
}

const describe = ({ item, position }: Discovery) => ({
  feedType: 'search',
  postId: item.id,
  partnerId: item.content?.partnerId,
  position: `1,${position}`,
  ...advertOf(item),
});

/** What staff are told of a card. */
export const contextOf = ({ item }: Discovery) => advertContext(REQUEST, item);

/** The adverts below the search, and their reports. It lasts as long as the screen, so that a visit stays one. */
export function useDiscoverOffers(onOpen: (href: Href) => void) {
  const { items } = useAdvertSlots(REQUEST);
  const { trackImpression, list } = usePageReports(useSearchScreenAnalytics());

  return {
    offers: items.map((item, position): Discovery => ({ item, position })),
    isVisible: list.isVisible,
    /** Takes the rows of the list that shows them. */
    reportSeen: (event: ItemsImpressionEvent<{ offers?: Discovery[] }>) =>
      cameIntoView(event)
        .flatMap(({ item: row }) => row.offers ?? [])
        .filter(({ item }) => item.id)
        .forEach(
          (offer) =>
            void trackImpression('search placement impression', { ...describe(offer), ...impressionUrls(offer.item) }),
        ),
    open(offer: Discovery) {
      const { item } = offer;
      if (!item.id) return;
      void track('search placement interaction', {
        ...describe(offer),
        ...clickUrls(item),
        linkDestination: item.content.link,
      });
      const target = calculateNavigationTarget(item);
      if (target) onOpen(target);
    },
  };
}
