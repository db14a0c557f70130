import { z } from 'zod';

import { type FeedItem, forms } from '@/data';

import { identify, seeAllButton } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { heroPlaceOf } from './heroPlaces';
import { HubSection, type HubSectionItem, type HubSectionProps } from './HubSection';

export { heroPlaceOf };

export const hub: SectionKind<HubSectionProps, HubSectionItem> = {
  blocks: [
    readBlock(
      forms.block('app-hub-feed-section', {
        title: forms.text.nullable(),
        personalised: z.boolean(),
        personalisation: forms.hubPersonalisation,
        feed: z.string(),
        filters: z.string(),
        analytics: forms.analytics.optional(),
      }),
      ({ personalised, title, feed, filters, personalisation, analytics }) => ({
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
      }),
    ),
  ],
  Section: HubSection,
  reports({ props }) {
    const placement = props.trackingPlacementId || props.data.filter;
    const describe = ({ data, feedType = props.feedName }: { data: FeedItem; feedType?: string }, key?: string) => ({
      feedType,
      placement: key === 'promo' ? `hub-promo-${placement}` : placement,
      ...identify(data),
    });
    return {
      seen: (item, key) => item.data.benefit && { ...describe(item, key), shoppable: 'shoppable', isSaveable: 'TRUE' },
      pressed: (press) => {
        if (press.type === 'see-all') {
          return { feedType: press.feedType ?? props.feedName, placement, ...seeAllButton(press.linkDestination) };
        }
        const { key, linkDestination } = press.item;
        return { ...describe(press.item, key), linkDestination, shoppable: 'shoppable' };
      },
    };
  },
};
