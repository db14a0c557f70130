import { Stack, useLocalSearchParams } from 'expo-router';

import { type FeedItem, useGetList } from '@/data';
import { BenefitGrid, useBenefitFeed } from '@/features/category';
import { type BenefitItem, identify, usePageReports } from '@/sections';

import { describeWithName, useListScreenAnalytics } from './useListScreenAnalytics';

/** A selection that editors have made. */
export function ListScreen() {
  const { id } = useLocalSearchParams<'/lists/[id]'>();
  const feedName = `list-${id}`;
  const { data: record } = useGetList({ listId: id });
  const feed = useBenefitFeed({ feedName, feedParams: { pageSize: 10 }, limitNumberOfStoredPages: false });
  const path = record?.path ?? '';
  const where = { placement: path, feedType: `list-${path}` };
  const analytics = useListScreenAnalytics({ listId: id, listName: record?.title });
  const { list } = usePageReports(analytics, ({ data }: BenefitItem, position) =>
    data.benefit && path ? { ...where, ...describeWithName(data), isSaveable: 'TRUE', position } : undefined,
  );
  const pressed = (item: FeedItem) => ({
    ...where,
    ...identify(item),
    shoppable: 'shoppable',
    linkDestination: item.benefit?.url,
  });

  return (
    <>
      <Stack.Screen options={{ title: record?.title ?? '' }} />
      <BenefitGrid
        {...feed}
        reporting={list}
        pressed={pressed}
        trackingPlacement="list-screen"
        context={{ personalised: 'false', source: 'feed', feedName }}
      />
    </>
  );
}
