import { useGetEnrichedFeed, useGetRecommendations } from '@/data';
import { Box, SectionTitle } from '@/design-system';
import { toRouteParam } from '@/links';

import { BenefitRow } from '../parts/benefits/BenefitRow';
import { type BenefitItem, LOADING_ITEM, fallbackItems, recommendedItems } from '../parts/benefits/benefitItems';
import { listFeedName } from '../parts/benefits/listFeedName';
import { openBenefit } from '../parts/benefits/openBenefit';
import { usePersonalisation } from '../parts/benefits/usePersonalisation';
import type { SectionHost } from '../section';

export type PersonalisedListSectionProps = {
  title: string;
  recommendationId: string;
  size: number;
  fillWithRandom: boolean;
  showToAnonymousUsers: boolean;
  /** An anonymous profile to recommend for, instead of the member. */
  bloomreachAnonUserId?: string;
  /** Shown to whoever gets no recommendations. */
  fallback: { title: string } & ({ type: 'list'; list: string } | { type: 'feed'; feed: string; filters?: string });
  /** Without it there is no way on to the whole list. */
  sectionActionTitle: string;
  /** Length of the whole list. */
  seeAllSize?: number;
  trackingPlacementId: string;
};

export function PersonalisedListSection({
  recommendationId,
  size,
  fillWithRandom,
  showToAnonymousUsers,
  bloomreachAnonUserId,
  fallback,
  sectionActionTitle,
  seeAllSize = 20,
  trackingPlacementId,
  onPress,
  onOpen,
  ...section
}: PersonalisedListSectionProps & SectionHost<BenefitItem>) {
  const { hasConsent, isAllowed } = usePersonalisation({ showToAnonymousUsers });
  const title = isAllowed ? section.title : fallback.title;

  const { result: recommended } = useGetRecommendations({
    recommendationId,
    size,
    fillWithRandom,
    anonUserId: bloomreachAnonUserId,
    enabled: isAllowed,
    combine: recommendedItems,
  });
  const feedName = fallback.type === 'list' ? listFeedName(fallback.list) : fallback.feed;
  const filters = fallback.type === 'feed' ? fallback.filters : undefined;
  const [{ results: others }] = useGetEnrichedFeed({
    feedName,
    feedParams: { pageSize: size, filters },
    placeholderData: LOADING_ITEM,
    combine: fallbackItems,
  });

  // The service's answer stays cached after the member has withdrawn their consent.
  const items = isAllowed && recommended?.length ? recommended : others;

  function seeAll() {
    onPress?.({
      type: 'see-all',
      linkDestination: `/personalised-lists/${recommendationId}`,
      feedType: 'personalised',
    });
    onOpen({
      pathname: '/personalised-lists/[id]',
      params: {
        id: recommendationId,
        personalisedListSize: String(seeAllSize),
        fillWithRandom: String(fillWithRandom),
        title: toRouteParam(title),
        trackingPlacementId,
        showToAnonymousUsers: String(showToAnonymousUsers),
        bloomreachAnonUserId: bloomreachAnonUserId || undefined,
      },
    });
  }

  if (items.length === 0) return null;
  return (
    <Box>
      <Box paddingTop="s6" paddingBottom="s4">
        <SectionTitle
          testID="home-personalised-list-see-all"
          title={title}
          // The whole list holds recommendations only: without any, there is nothing more to see.
          actionTitle={items === recommended ? sectionActionTitle : undefined}
          onPressAction={seeAll}
        />
      </Box>
      <BenefitRow
        isVisible={section.isVisible}
        onItemsImpressionChanged={section.onItemsImpressionChanged}
        items={items}
        testIDPrefix="home-personalised-list-card"
        trackingPlacement={title}
        context={{
          personalised: 'true',
          consentedToBloomreach: String(hasConsent),
          showToAnonymousUsers: String(showToAnonymousUsers),
          source: isAllowed ? 'bloomreach' : 'feed',
          recommendationId,
          feedName,
          feedFilters: filters,
        }}
        onPressItem={(item, index) => openBenefit(item.data, onOpen, () => onPress?.({ type: 'content', item, index }))}
      />
    </Box>
  );
}
