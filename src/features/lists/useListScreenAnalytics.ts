import type { FeedItem } from '@/data';
import { getScreenName, useAnalytics } from '@/reporting';
import { identify } from '@/sections';

export const useListScreenAnalytics = ({ listId, listName = '' }: { listId: string; listName?: string }) =>
  useAnalytics({
    dedupeKey: `list-${listId}`,
    screenName: getScreenName(`/lists/${listId}`, { listId, listName }),
  });

export const describeWithName = (item: FeedItem) => ({
  ...identify(item),
  contentName: item.benefit?.displayName,
  shoppable: 'shoppable',
});
