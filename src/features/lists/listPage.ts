import type { FeedItem } from '@/data';
import { getScreenName } from '@/reporting';
import { identify } from '@/sections';

/** How reports name the screen of a list, and the visits to it. */
export const listPage = (listId: string, listName = '') => ({
  dedupeKey: `list-${listId}`,
  screenName: getScreenName(`/lists/${listId}`, { listId, listName }),
});

export const describeWithName = (item: FeedItem) => ({
  ...identify(item),
  contentName: item.benefit?.displayName,
  shoppable: 'shoppable',
});
