import { forms } from '@/data';

import type { BenefitItem } from '../parts/benefits/benefitItems';
import { identifyWithName, seeAllButton } from '../reports';
import { type SectionKind, readBlock } from '../section';
import { PersonalisedListSection, type PersonalisedListSectionProps } from './PersonalisedListSection';

export const personalisedList: SectionKind<PersonalisedListSectionProps, BenefitItem> = {
  blocks: [
    readBlock(
      forms.personalisedList,
      ({ title, size, personalisation, fallback, sectionActionTitle, seeAllSize, analytics }) => ({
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
      }),
    ),
  ],
  Section: PersonalisedListSection,
  reports({ props: { trackingPlacementId, title } }) {
    const placement = trackingPlacementId || title;
    return {
      seen: ({ data, feedType }) => data.benefit && { feedType, placement, ...identifyWithName(data) },
      pressed: (press) => {
        if (press.type === 'see-all') {
          return { feedType: press.feedType, placement, ...seeAllButton(press.linkDestination) };
        }
        const { data, feedType } = press.item;
        return { feedType, placement, ...identifyWithName(data), linkDestination: '' };
      },
    };
  },
};
