import { type Href, useFocusEffect, useIsFocused, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { RefreshControl } from 'react-native';

import { Box, List, UnreachableNotice, isThemeColor, theme, useAppState, useInsets } from '@/design-system';
import { useMemberScopedGraduatedModalStore } from '@/member';
import { useAndroidBackButton } from '@/navigation';
import { queryClient } from '@/network';
import { getScreenName } from '@/reporting';
import { PageSection, type Properties, type SectionKinds, usePageReports } from '@/sections';

import { HomeRow } from './HomeRow';
import { HOME_SECTIONS, type HomeSection } from './layout/homeSections';
import { useGetHomeScreenQueryKeys } from './layout/useGetHomeScreenQueryKeys';
import { useHomeScreenConfig } from './layout/useHomeScreenConfig';

const PAGE = { dedupeKey: 'home', screenName: getScreenName('/') };

const kinds: SectionKinds = HOME_SECTIONS;

/** Continues the last section's colour below it. */
function contentBackground(sections: HomeSection[]) {
  const color = sections.at(-1)?.backgroundProps?.backgroundColor ?? 'background_default';
  return isThemeColor(color, theme.colors) ? theme.colors[color] : color;
}

/** Views are used again for other sections: of the same kind, and hubs of the same colour. */
const getItemType = ({ type, backgroundProps }: HomeSection) =>
  type === 'hub' ? `hub-${backgroundProps?.backgroundColor}` : type;

function describe(section: HomeSection, index: number | null): Properties | undefined {
  const seen = kinds[section.type]?.reports?.(section).sectionSeen;
  return seen && { ...seen, ...(index !== null && { position: index }) };
}

/** A closed banner comes back with the member, also from another app. */
function useReopenedBanner() {
  const { appState } = useAppState();
  const setCloseHomeScreenComponent = useMemberScopedGraduatedModalStore((state) => state.setCloseHomeScreenComponent);
  useFocusEffect(
    useCallback(() => {
      if (appState === 'background' || appState === 'unknown') setCloseHomeScreenComponent(false);
    }, [appState, setCloseHomeScreenComponent]),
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
  const router = useRouter();
  const { config, refetch, isPaused, isUnreachable } = useHomeScreenConfig();
  const { isRefreshing, refresh } = useRefresh(refetch);
  const { trackImpression, list } = usePageReports(PAGE, describe);
  const { top, bottom } = useInsets();
  useReopenedBanner();
  useAndroidBackButton();
  const open = (href: Href) => router.push(href);

  return (
    <List
      {...list}
      data={config}
      keyExtractor={({ type }, index) => `${type}.${index}`}
      getItemType={getItemType}
      renderItem={({ item, index, isVisible }) => (
        <HomeRow section={item} index={index}>
          <PageSection
            kinds={kinds}
            section={item}
            index={index}
            isVisible={isVisible}
            trackImpression={trackImpression}
            onOpen={open}
          />
        </HomeRow>
      )}
      refreshControl={<RefreshControl refreshing={isRefreshing && !isPaused} onRefresh={() => void refresh()} />}
      ListFooterComponent={isUnreachable ? <UnreachableNotice onRetry={() => void refresh()} /> : null}
      style={{ paddingTop: top, backgroundColor: theme.colors.background_secondary }}
      contentContainerStyle={{ paddingBottom: bottom, backgroundColor: contentBackground(config) }}
    />
  );
}
