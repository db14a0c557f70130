import { router } from 'expo-router';

import type { FeedItem } from '@/data';
import type { RowFlag } from '@/design-system';
import { hrefToPath, partnerHref } from '@/links';
import { type SectionReports, type TrackImpression, reportingAt } from '@/sections';

import type { RelatedFeed } from './relatedBenefits';

export interface RelatedSectionProps {
  /** On whose page the section stands. */
  partnerId: string;
  isVisible: RowFlag;
  sectionIndex: number;
  trackImpression: TrackImpression;
}

type Place = Pick<RelatedSectionProps, 'sectionIndex' | 'trackImpression'> & { feedName: RelatedFeed };

const pageOf = ({ benefit, partner }: FeedItem) => partnerHref(partner?.id ?? '', benefit?.id);

function relatedReports(feedName: RelatedFeed): SectionReports<FeedItem> {
  const describe = ({ benefit, partner }: FeedItem) => ({
    feedType: feedName,
    placement: feedName,
    benefitId: benefit?.id,
    contentType: benefit?.type,
    partnerId: partner?.id ?? '',
    shoppable: 'shoppable',
  });
  return {
    seen: (item) => (item.benefit ? { ...describe(item), isSaveable: 'TRUE' } : undefined),
    pressed: (press) =>
      press.type === 'content'
        ? { ...describe(press.item), linkDestination: hrefToPath(pageOf(press.item)) }
        : undefined,
  };
}

/** What happens when cards of other partners are seen and pressed. */
export function useRelatedBenefitEvents({ feedName, sectionIndex, trackImpression }: Place) {
  const { onItemsImpressionChanged, onPress } = reportingAt(sectionIndex, trackImpression, relatedReports(feedName));

  /** The other partner takes the place of this page, so that Back doesn't lead through a row of them. */
  function open(item: FeedItem, index: number) {
    if (!item.benefit || !item.partner) return;
    onPress({ type: 'content', item, index });
    router.replace(pageOf(item));
  }

  return { onItemsImpressionChanged, open };
}
