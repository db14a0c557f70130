import { type Href, useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { AnimatedBox, UnreachableNotice, theme } from '@/design-system';
import { useAuth0Store } from '@/identity';
import { calculateHref, partnerHref } from '@/links';
import { useTranslation } from '@/locales';
import { useFlag, useSearchStore } from '@/member';
import { SearchNavigationHeader, appEvents } from '@/navigation';
import { track } from '@/reporting';

import { AssistantLink } from './AssistantLink';
import { EmptyResults } from './EmptyResults';
import { NoSearchResults } from './NoSearchResults';
import { RecentSearches } from './RecentSearches';
import { SearchResults, toSearchRows } from './SearchResults';
import { TOP_SECTION_ACTIVE_COLOR, TOP_SECTION_INAVTIVE_COLOR } from './sectionColors';
import { useDiscoverOffers } from './useDiscoverOffers';
import { type BrandSearchResultItem, useThrottledSearch } from './useThrottledSearch';

const TRANSITION_DURATION = 200;

/** Of the upper half of the screen, which turns white once something was searched for. */
function useAnimatedBackgroundHeaderStyle(isActive: boolean) {
  const color = theme.colors[isActive ? TOP_SECTION_ACTIVE_COLOR : TOP_SECTION_INAVTIVE_COLOR];
  return useAnimatedStyle(() => ({ backgroundColor: withTiming(color, { duration: TRANSITION_DURATION }) }));
}

/** Who presses the tab of the open search wants to type. */
function useFieldOfTab() {
  const field = useRef<TextInput>(null);
  useFocusEffect(
    useCallback(() => {
      const focus = () => field.current?.focus();
      appEvents.on('onSearchTabPress', focus);
      return () => appEvents.off('onSearchTabPress', focus);
    }, []),
  );
  return field;
}

/** What stands in the field. A member's text goes with them: the tab stays for whoever uses the phone next. */
function useSearchTerm() {
  const [searchTerm, setSearchTerm] = useState('');
  useEffect(
    () =>
      useAuth0Store.subscribe((now, before) => {
        if (before.sub && now.sub !== before.sub) setSearchTerm('');
      }),
    [],
  );
  return [searchTerm, setSearchTerm] as const;
}

/** Where a result leads: a brand's page, or for results made by hand the place that their link stands for. */
function placeOf({ id, type, title, link }: BrandSearchResultItem): { href: Href; link?: Href } | undefined {
  if (type === 'partner' || type === 'availableAt') return { href: partnerHref(id) };
  const href = type === 'custom' ? calculateHref(link, title) : undefined;
  return href ? { href, link: href } : undefined;
}

export function SearchScreen() {
  const { t } = useTranslation();
  const router = useRouter();
  const field = useFieldOfTab();
  const hasAssistant = useFlag('conversational-search', false);
  const [searchTerm, setSearchTerm] = useSearchTerm();
  const { term, groups, isUnreachable, retry } = useThrottledSearch(searchTerm);
  const isActive = groups !== undefined;
  const rows = toSearchRows(groups ?? []);
  const upperHalf = useAnimatedBackgroundHeaderStyle(isActive);
  const open = (href: Href) => router.push(href);
  const discover = useDiscoverOffers(open);

  function openResult(item: BrandSearchResultItem) {
    const { id, title, type } = item;
    void track('search selected', { partnerId: id, searchText: searchTerm, searchType: type });
    const place = placeOf(item);
    if (!place) return;
    useSearchStore.getState().addSearchTerm({ id, title, link: place.link });
    open(place.href);
  }

  function firstBlock() {
    if (isUnreachable) return <UnreachableNotice onRetry={retry} />;
    if (!isActive) return <RecentSearches onOpen={open} />;
    return (
      <NoSearchResults
        searchTerm={term}
        onShown={() => void track('search no results content impression', {})}
        onRequest={(searchText) => void track('search suggestion submitted', { searchText })}
        onClose={() => setSearchTerm('')}
      />
    );
  }

  return (
    <AnimatedBox flex={1} style={upperHalf}>
      <SearchNavigationHeader
        ref={field}
        testID="search-input-field"
        placeholder={t('SearchTerms.SearchBrands')}
        searchTerm={searchTerm}
        onChangeSearch={setSearchTerm}
        onPress={({ searchTerm: searchText }) => void track('search abandoned', { searchText })}
        headerBackground={() => <AnimatedBox flex={1} style={upperHalf} />}
      />
      {rows.length > 0 ? (
        <SearchResults rows={rows} onPress={openResult} />
      ) : (
        <>
          {hasAssistant && <AssistantLink onPress={() => open('/chat')} />}
          <EmptyResults isActive={isActive} discover={discover}>
            {firstBlock()}
          </EmptyResults>
        </>
      )}
    </AnimatedBox>
  );
}
