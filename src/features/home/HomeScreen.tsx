import { type Href, useFocusEffect, useNavigation, useRouter } from 'expo-router';
import type { BottomTabNavigationProp } from 'expo-router/js-tabs';
import { useCallback, useEffect, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';

import { refetchMissing } from '@/data';
import {
  Box,
  List,
  type ListHandle,
  UnreachableNotice,
  isThemeColor,
  theme,
  useAppState,
  useInsets,
} from '@/design-system';
import { useAuthStore, useMemberScopedGraduatedModalStore } from '@/member';
import { OnceOpened, useAndroidBackButton } from '@/navigation';
import { PageSection } from '@/sections';

import { type HomeSection, kindOf } from './layout/homeSections';
import { sectionKeys } from './layout/sectionKeys';
import { useHomeScreenConfig } from './layout/useHomeScreenConfig';
import { useRefetchHomeScreen } from './layout/useRefetchHomeScreen';
import { useCalmLayout } from './useCalmLayout';
import { useHomeScreenAnalytics } from './useHomeScreenAnalytics';
import { countScroll, countingTouches } from './useHomeTouches';

/** As many sections as fill most phones. */
const AT_FIRST = 3;
/** At most so many without a pause: all may be empty, and React gives up after fifty drawings in a row. */
const AT_ONCE = 10;
/** Between two of the others: the splash screen leaves by a timer, which has to come in between. */
const PAUSE_MS = 16;

/** Continues the last section's colour below it. */
function contentBackground(sections: HomeSection[]) {
  const color = sections.at(-1)?.backgroundProps?.backgroundColor ?? 'background_default';
  return isThemeColor(color, theme.colors) ? theme.colors[color] : color;
}

/** Also between equal colours, so that all sections are the same distance apart. */
const withArcAbove = ({ backgroundProps: { backgroundColor } = {} }: HomeSection, index: number) => ({
  backgroundColor,
  leadingArcBackgroundColor: index > 0 ? backgroundColor : undefined,
});

/**
 * Views are used again for other sections: of the same kind, and hubs of the same colour. Those of the marketing platform
 * are used for the same place only, since they know whether the member has closed it.
 */
function getItemType({ type, props, backgroundProps }: HomeSection) {
  if (type === 'hub') return `hub-${backgroundProps?.backgroundColor}`;
  return type === 'bloomreach-content-block' ? `${type}-${props.placeholderId}` : type;
}

const getSectionTestID = (type: HomeSection['type'], index: number) => `home-section-${type}-${index}`;

/** A closed banner comes back with the member, also from another app. */
function useReopenedBanner() {
  const { appState } = useAppState();
  const { closeHomeScreenComponent, setCloseHomeScreenComponent } = useMemberScopedGraduatedModalStore();
  useFocusEffect(
    useCallback(() => {
      if (appState === 'background' || appState === 'unknown') setCloseHomeScreenComponent(false);
    }, [appState, setCloseHomeScreenComponent]),
  );
  return { isBannerClosed: closeHomeScreenComponent };
}

function useRefresh(config: ReturnType<typeof useHomeScreenConfig>) {
  const refetchHomeScreen = useRefetchHomeScreen(config);
  const [isRefreshing, setIsRefreshing] = useState(false);

  async function refresh() {
    setIsRefreshing(true);
    await refetchHomeScreen();
    setIsRefreshing(false);
  }

  function retry() {
    return Promise.all([refetchMissing(), refresh()]);
  }

  return { isRefreshing, refresh, retry };
}

/** Grows when the member chooses the tab, also while it's open. */
function useTabPresses() {
  const navigation = useNavigation<BottomTabNavigationProp<Record<string, undefined>>>();
  const [presses, setPresses] = useState(0);
  useEffect(() => navigation.addListener('tabPress', () => setPresses((before) => before + 1)), [navigation]);
  return presses;
}

/**
 * How many sections to draw: at once as many as fill the screen, then one more in each pause, so that nothing waits long
 * for what lies below.
 */
function useGrowingNumber(end: number) {
  const [number, setNumber] = useState(AT_FIRST);
  const list = useRef<ListHandle<HomeSection>>(null);
  useEffect(() => {
    if (number >= end) return undefined;
    const timer = setTimeout(() => setNumber(number + 1), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [number, end]);

  function fillScreen() {
    if (!list.current || number >= Math.min(end, AT_ONCE)) return;
    if (list.current.getChildContainerDimensions().height < list.current.getWindowSize().height) setNumber(number + 1);
  }
  return { drawn: number, filling: { ref: list, onCommitLayoutEffect: fillScreen } };
}

/** The first tab. Beneath a screen that a link has opened it waits. */
export function HomeScreen() {
  return (
    <Box {...countingTouches} flex={1} backgroundColor="background_secondary">
      <OnceOpened>
        <HomeList />
      </OnceOpened>
    </Box>
  );
}

/** What the editors laid out for the member's region. */
function HomeList() {
  const router = useRouter();
  const layout = useHomeScreenConfig();
  const { config, origin, isPaused, isUnreachable } = layout;
  const { isRefreshing, refresh, retry } = useRefresh(layout);
  const { isBannerClosed } = useReopenedBanner();
  const { trackImpression, list } = useHomeScreenAnalytics();
  const region = useAuthStore((state) => state.userRegion);
  const request = [region, useTabPresses(), isRefreshing, isBannerClosed].join();
  const { sections, look } = useCalmLayout({ sections: config, origin, request });
  const keys = sectionKeys(sections);
  const { drawn, filling } = useGrowingNumber(sections.length);
  const { top, bottom } = useInsets();
  useAndroidBackButton();
  const open = (href: Href) => router.push(href);

  return (
    <List
      {...filling}
      isVisible={list.isVisible}
      onItemsImpressionChanged={(event) => {
        look(event);
        list.onItemsImpressionChanged(event);
      }}
      onScroll={countScroll}
      data={sections.slice(0, drawn)}
      keyExtractor={(_, index) => keys[index] ?? ''}
      getItemType={getItemType}
      renderItem={({ item, index, isVisible }) => (
        <PageSection
          testID={getSectionTestID(item.type, index)}
          kind={kindOf(item)}
          section={item}
          background={withArcAbove(item, index)}
          hasArcBelow
          index={index}
          isVisible={isVisible}
          trackImpression={trackImpression}
          onOpen={open}
        />
      )}
      refreshControl={<RefreshControl refreshing={isRefreshing && !isPaused} onRefresh={() => void refresh()} />}
      ListFooterComponent={isUnreachable ? <UnreachableNotice onRetry={retry} /> : null}
      style={{ paddingTop: top, backgroundColor: theme.colors.background_secondary }}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom, backgroundColor: contentBackground(sections) }}
    />
  );
}
