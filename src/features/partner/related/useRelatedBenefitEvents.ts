import { router } from 'expo-router';

import type { FeedItem } from '@/data';
import { type ItemsImpressionEvent, type RowFlag, cameIntoView } from '@/design-system';
import { track } from '@/reporting';

import type { TrackImpression } from '../usePartnerScreenAnalytics';
import type { RelatedFeed } from './relatedBenefits';

export interface RelatedSectionProps {
  /** On whose page the section stands. */
  partnerId: string;
  isVisible: RowFlag;
  sectionIndex: number;
  trackImpression: TrackImpression;
}

type Place = Pick<RelatedSectionProps, 'sectionIndex' | 'trackImpression'> & { feedName: RelatedFeed };

/** What happens when cards of other partners are seen and pressed. */
export function useRelatedBenefitEvents({ feedName, sectionIndex, trackImpression }: Place) {
  const describe = ({ benefit, partner }: FeedItem, index: number | null) => ({
    feedType: feedName,
    placement: feedName,
    benefitId: benefit?.id,
    contentType: benefit?.type,
    partnerId: partner?.id ?? '',
    shoppable: 'shoppable',
    position: index === null ? sectionIndex : `${sectionIndex},${index}`,
  });

  function reportSeen(item: FeedItem, index: number | null) {
    if (item.benefit) void trackImpression('content impression', { ...describe(item, index), isSaveable: 'TRUE' });
  }

  const reportImpressions = (event: ItemsImpressionEvent<FeedItem>) =>
    cameIntoView(event).forEach(({ item, index }) => reportSeen(item, index));

  /** The other partner takes the place of this page, so that Back doesn't lead through a row of them. */
  function open(item: FeedItem, index: number) {
    const { benefit, partner } = item;
    if (!benefit || !partner) return;
    const linkDestination = `/partners/${partner.id}/view?benefitId=${benefit.id}`;
    void track('content interaction', { ...describe(item, index), linkDestination });
    router.replace({ pathname: '/partners/[id]/view', params: { id: partner.id, benefitId: benefit.id } });
  }

  return { reportSeen, reportImpressions, open };
}
