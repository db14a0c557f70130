import { router, useLocalSearchParams } from 'expo-router';
import { RefreshControl } from 'react-native';

import { LeaderboardList } from '@/cards';
import { type FeedItem, type ItemState, refetchMissing, useGetRecommendations } from '@/data';
import {
  Box,
  Spinner,
  Text,
  UnreachableNotice,
  theme,
  useResponsive,
  useResponsiveScreenPadding,
} from '@/design-system';
import { Icons } from '@/design-system/icons';
import { NoOffers } from '@/features/category';
import { hrefToPath, partnerHref } from '@/links';
import { getScreenName, track, useAnalytics } from '@/reporting';
import { usePageReports, usePersonalisation } from '@/sections';

interface Entry {
  data: FeedItem;
}

const DEFAULT_SIZE = 100;

/** Ranks close up over what is gone or still on its way. */
const foundEntries = (states: ItemState<FeedItem | null>[]): Entry[] =>
  states.flatMap(({ data }) => (data?.benefit ? [{ data }] : []));

const describe = ({ benefit, partner }: FeedItem, title: string, position: number | null) => ({
  feedType: 'personalised',
  placement: title.toLowerCase().replace(' ', '-'),
  contentName: benefit?.displayName,
  contentType: benefit?.type ?? 'benefit',
  benefitId: benefit?.id,
  partnerId: partner?.id ?? '',
  shoppable: 'shoppable',
  position,
});

/** Of the spinner, which has a colour of its own. */
const onPage = { backgroundColor: 'transparent', padding: theme.spacing.s8 };

const Heading = ({ title }: { title: string }) => (
  <Box flexDirection="row" alignItems="center" gap="s2" paddingHorizontal="s6" paddingVertical="s4">
    <Icons.Cup width={32} height={32} color={theme.colors.slate_grey} />
    <Text variant="headline" fontSize={18} color="secondary" flex={1} accessibilityRole="header">
      {title}
    </Text>
  </Box>
);

const useLeaderboardScreenAnalytics = ({ leaderboardId }: { leaderboardId: string }) =>
  useAnalytics({
    dedupeKey: `leaderboard-${leaderboardId}`,
    screenName: getScreenName(`/leaderboards/${leaderboardId}`, { leaderboardId }),
  });

/** All ranks of a leaderboard. */
export function LeaderboardScreen() {
  const { id, title = '', size, bloomreachAnonUserId } = useLocalSearchParams<'/leaderboards/[id]'>();
  const screenPadding = theme.spacing[useResponsiveScreenPadding()];
  const { isAllowed } = usePersonalisation({ anonUserId: bloomreachAnonUserId });
  const { result, refetch, isRefetching, stage } = useGetRecommendations({
    recommendationId: id,
    size: Number(size) || DEFAULT_SIZE,
    fillWithRandom: false,
    anonUserId: bloomreachAnonUserId,
    enabled: isAllowed,
    combine: foundEntries,
  });
  const { list } = usePageReports(
    useLeaderboardScreenAnalytics({ leaderboardId: id }),
    ({ data }: Entry, position) => ({
      ...describe(data, title, position),
      isSaveable: 'FALSE',
    }),
  );

  /** On a phone the rows reach from edge to edge, on a tablet they are as wide as other pages. */
  const column = {
    alignSelf: 'center',
    width: '100%',
    maxWidth: theme.breakpoints.maxWidth,
    paddingHorizontal: useResponsive().isGtTablet ? screenPadding : 0,
  } as const;

  function open({ item, index }: { item: Entry; index: number }) {
    const { benefit, partner } = item.data;
    void track('content interaction', {
      ...describe(item.data, title, index),
      linkDestination: hrefToPath(partnerHref(partner?.id ?? '')),
      postId: benefit?.id ?? '',
    });
    if (partner) router.push(partnerHref(partner.id, benefit?.id));
  }

  return (
    <Box flex={1} backgroundColor="background_default">
      <LeaderboardList
        {...list}
        contentContainerStyle={column}
        data={isAllowed ? result : []}
        onPress={open}
        ListHeaderComponent={<Heading title={title} />}
        ListEmptyComponent={
          stage === 'unreachable' ? (
            <UnreachableNotice onRetry={refetchMissing} />
          ) : stage === 'loading' ? (
            <Spinner style={onPage} />
          ) : (
            <NoOffers />
          )
        }
        refreshControl={<RefreshControl refreshing={isRefetching} onRefresh={() => void refetch()} />}
      />
    </Box>
  );
}
