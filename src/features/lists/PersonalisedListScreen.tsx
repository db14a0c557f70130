import { Stack, useLocalSearchParams } from 'expo-router';

import { type FeedItem, useGetRecommendations } from '@/data';
import { cameIntoView, useScreenFlag } from '@/design-system';
import { BenefitGrid } from '@/features/category';
import { recommendedItems, usePersonalisation } from '@/sections';

import { describeWithName, useListScreenAnalytics } from './useListScreenAnalytics';

const DEFAULT_SIZE = 20;
const FEED_TYPE = 'personalised-list';

/** All that the marketing platform recommends in one of its lists. */
export function PersonalisedListScreen() {
  const params = useLocalSearchParams<'/personalised-lists/[id]'>();
  const { id, title = '', bloomreachAnonUserId, trackingPlacementId: placement = FEED_TYPE } = params;
  const { isAllowed } = usePersonalisation({ anonUserId: bloomreachAnonUserId });
  const { result, stage } = useGetRecommendations({
    recommendationId: id,
    size: Number(params.personalisedListSize || DEFAULT_SIZE),
    fillWithRandom: params.fillWithRandom === 'true',
    anonUserId: bloomreachAnonUserId,
    enabled: isAllowed,
    combine: recommendedItems,
  });

  // Unlike other screens, this one counts what the member has seen once for all visits.
  const { trackImpression } = useListScreenAnalytics({ listId: id, listName: title });
  const isVisible = useScreenFlag();
  const describe = (item: FeedItem) => ({ placement, feedType: FEED_TYPE, ...describeWithName(item) });

  return (
    <>
      <Stack.Screen options={{ title }} />
      <BenefitGrid
        items={(isAllowed && result) || []}
        isLoading={isAllowed && stage === 'loading'}
        isUnreachable={stage === 'unreachable'}
        reporting={{
          isVisible,
          onItemsImpressionChanged: (event) =>
            cameIntoView(event).forEach(({ item: { data }, index }) => {
              if (!data.benefit) return;
              void trackImpression('content impression', { ...describe(data), isSaveable: 'TRUE', position: index });
            }),
        }}
        pressed={(item) => ({ ...describe(item), linkDestination: item.benefit?.url })}
        trackingPlacement={placement}
        context={{
          personalised: 'true',
          source: 'bloomreach',
          recommendationId: id,
          consentedToBloomreach: 'true',
          showToAnonymousUsers: String(params.showToAnonymousUsers === 'true'),
        }}
      />
    </>
  );
}
