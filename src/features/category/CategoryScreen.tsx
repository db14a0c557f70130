import { type Href, Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PATIENCE_MS } from '@/config';
import { type CategoryRecord, refetchMissing, stageOfPage, trimCategoryName, useGetCategory } from '@/data';
import { CentredPage, List, Spinner, UnreachableNotice, isThemeColor, theme, useIsOverdue } from '@/design-system';
import { queryClient } from '@/network';
import { getScreenName, useAnalytics } from '@/reporting';
import { PageSection, usePageReports } from '@/sections';

import { InfiniteList } from './InfiniteList';
import { NoOffers } from './grid/NoOffers';
import { type CategorySection, kindOf } from './layout/categorySections';
import { useCategoryScreenConfig } from './layout/useCategoryScreenConfig';
import { useGetCategoryScreenQueryKeys } from './layout/useGetCategoryScreenQueryKeys';

type CategoryNames = {
  categoryId: string;
  categoryName: string;
  categoryParentId: CategoryRecord['parentCategoryId'];
  categoryParentName?: string;
};

const useCategoryScreenAnalytics = (names: CategoryNames) =>
  useAnalytics({
    dedupeKey: `category-${names.categoryId}`,
    screenName: getScreenName(`/categories/${names.categoryId}`, names),
  });

type Config = ReturnType<typeof useCategoryScreenConfig>;

function useRefresh({ config, refetch }: Config) {
  const { getCategoryScreenQueryKeys } = useGetCategoryScreenQueryKeys();
  const [isRefreshing, setIsRefreshing] = useState(false);

  async function refresh() {
    setIsRefreshing(true);
    await refetch();
    const adverts = getCategoryScreenQueryKeys(config);
    await Promise.all(adverts.map((queryKey) => queryClient.refetchQueries({ queryKey, exact: true })));
    setIsRefreshing(false);
  }

  return { isRefreshing, refresh };
}

interface SectionsProps {
  content: Config;
  analytics: ReturnType<typeof useAnalytics>;
}

function CategorySections({ content, analytics }: SectionsProps) {
  const { config, isPaused } = content;
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const { isRefreshing, refresh } = useRefresh(content);
  const { trackImpression, list } = usePageReports(analytics, (section: CategorySection, position) => {
    const seen = kindOf(section).reports?.(section).sectionSeen;
    return seen && { ...seen, position };
  });
  const lastColor = config.at(-1)?.backgroundProps?.backgroundColor;

  return (
    <List
      {...list}
      data={config}
      keyExtractor={({ type }, index) => `${type}.${index}`}
      getItemType={({ type, backgroundProps }) => (type === 'hub' ? `hub-${backgroundProps?.backgroundColor}` : type)}
      refreshControl={
        <RefreshControl
          testID="category-screen-refresh-control"
          refreshing={isRefreshing && !isPaused}
          onRefresh={() => void refresh()}
        />
      }
      contentContainerStyle={{
        paddingBottom: bottom,
        backgroundColor: isThemeColor(lastColor, theme.colors) ? theme.colors[lastColor] : undefined,
      }}
      renderItem={({ item, index, isVisible }) => (
        <PageSection
          kind={kindOf(item)}
          section={item}
          background={item.backgroundProps}
          hasArcBelow={Boolean(config[index + 1]?.backgroundProps?.leadingArcBackgroundColor)}
          index={index}
          isVisible={isVisible}
          trackImpression={trackImpression}
          onOpen={(href: Href) => router.push(href)}
        />
      )}
    />
  );
}

function CategoryPage({ category }: { category: CategoryRecord }) {
  const content = useCategoryScreenConfig(category);
  const { id, displayName, parentCategoryId } = category;
  const { data: parent } = useGetCategory({ identifier: parentCategoryId || id });
  const analytics = useCategoryScreenAnalytics({
    categoryId: id,
    categoryName: displayName,
    categoryParentId: parentCategoryId,
    categoryParentName: parent?.displayName,
  });
  if (content.isLoading) return <Spinner />;
  if (content.config.length === 0) return <InfiniteList category={category} analytics={analytics} />;
  return <CategorySections content={content} analytics={analytics} />;
}

/** By its identifier or its name. Hubs name a category as feeds do, by a filter. */
function useCategoryOfLink(identifier: string) {
  const { data } = useGetCategory({ identifier });
  return useGetCategory({ identifier: data === null ? trimCategoryName(identifier) : identifier });
}

/** One category of offers, divided by its subcategories if it has any. */
export function CategoryScreen() {
  const { id } = useLocalSearchParams<'/categories/[id]'>();
  const query = useCategoryOfLink(id);
  const { data: category } = query;
  const [attempt, setAttempt] = useState(1);
  const isOverdue = useIsOverdue(category === undefined, PATIENCE_MS.page, attempt);

  function retry() {
    setAttempt(attempt + 1);
    return refetchMissing();
  }

  return (
    <>
      <Stack.Screen options={{ title: category?.displayName ?? '' }} />
      {category && <CategoryPage category={category} />}
      {category === null && <NoOffers />}
      {category === undefined &&
        (stageOfPage(query) === 'unreachable' || isOverdue ? (
          <CentredPage>
            <UnreachableNotice onRetry={retry} />
          </CentredPage>
        ) : (
          <Spinner />
        ))}
    </>
  );
}
