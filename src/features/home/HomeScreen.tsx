import { useFocusEffect, useIsFocused } from 'expo-router';
import { useCallback, useState } from 'react';
import { RefreshControl } from 'react-native';

import {
  Box,
  type ItemsImpressionEvent,
  List,
  UnreachableNotice,
  cameIntoView,
  isThemeColor,
  theme,
  useAppState,
  useInsets,
} from '@/design-system';
import { useMemberScopedGraduatedModalStore } from '@/member';
import { useAndroidBackButton } from '@/navigation';
import { queryClient } from '@/network';
import { getScreenName, useAnalytics } from '@/reporting';

import { HomeRow } from './HomeRow';
import type { HomeSection } from './layout/homeSections';
import { useGetHomeScreenQueryKeys } from './layout/useGetHomeScreenQueryKeys';
import { useHomeScreenConfig } from './layout/useHomeScreenConfig';
import { sectionImpression } from './reports/announcementReports';

const ANALYTICS = { dedupeKey: 'home', screenName: getScreenName('/') };

/** Continues the last section's colour below it. */
function contentBackground(sections: HomeSection[]) {
  const color = sections.at(-1)?.backgroundProps?.backgroundColor ?? 'background_default';
  return isThemeColor(color, theme.colors) ? theme.colors[color] : color;
}

/** Views are used again for other sections: of the same kind, and hubs of the same colour. */
const getItemType = ({ type, backgroundProps }: HomeSection) =>
  type === 'hub' ? `hub-${backgroundProps?.backgroundColor}` : type;

/** Each visit reports its impressions anew, and so does a return from another app. */
function useVisits(clearImpressions: () => void) {
  const { appState } = useAppState();
  const setCloseHomeScreenComponent = useMemberScopedGraduatedModalStore((state) => state.setCloseHomeScreenComponent);
  useFocusEffect(
    useCallback(() => {
      // A closed banner comes back with the member.
      if (appState === 'background' || appState === 'unknown') setCloseHomeScreenComponent(false);
      return clearImpressions;
    }, [appState, clearImpressions, setCloseHomeScreenComponent]),
  );
}

function useRefresh(refetch: ReturnType<typeof useHomeScreenConfig>['refetch']) {
  const { getHomeScreenQueryKeys } = useGetHomeScreenQueryKeys();
  const [isRefreshing, setIsRefreshing] = useState(false);

  async function refresh() {
    setIsRefreshing(true);
    const { data } = await refetch();
    const adverts = getHomeScreenQueryKeys(data ?? []);
    await Promise.all(adverts.map((queryKey) => queryClient.refetchQueries({ queryKey, exact: true })));
    setIsRefreshing(false);
  }

  return { isRefreshing, refresh };
}

/** The first tab. Beneath a screen that a link has opened it waits, or it would report what nobody has seen yet. */
export function HomeScreen() {
  const isFocused = useIsFocused();
  const [isOpened, setIsOpened] = useState(isFocused);
  if (isFocused && !isOpened) setIsOpened(true);
  return (
    <Box flex={1} backgroundColor="background_secondary">
      {isOpened && <HomeList />}
    </Box>
  );
}

/** What the editors laid out for the member's region. */
function HomeList() {
  const { config, refetch, isPaused, isUnreachable } = useHomeScreenConfig();
  const { isRefreshing, refresh } = useRefresh(refetch);
  const { trackImpression, clearImpressions } = useAnalytics(ANALYTICS);
  const { top, bottom } = useInsets();
  useVisits(clearImpressions);
  useAndroidBackButton();

  const reportSections = (event: ItemsImpressionEvent<HomeSection>) =>
    cameIntoView(event).forEach(({ item, index }) => {
      const properties = sectionImpression(item, index);
      if (properties) void trackImpression('content impression', properties);
    });

  return (
    <List
      data={config}
      keyExtractor={({ type }, index) => `${type}.${index}`}
      getItemType={getItemType}
      renderItem={({ item, index, isVisible }) => (
        <HomeRow section={item} index={index} isVisible={isVisible} trackImpression={trackImpression} />
      )}
      onItemsImpressionChanged={reportSections}
      refreshControl={<RefreshControl refreshing={isRefreshing && !isPaused} onRefresh={() => void refresh()} />}
      ListFooterComponent={isUnreachable ? <UnreachableNotice onRetry={() => void refresh()} /> : null}
      style={{ paddingTop: top, backgroundColor: theme.colors.background_secondary }}
      contentContainerStyle={{ paddingBottom: bottom, backgroundColor: contentBackground(config) }}
    />
  );
}
