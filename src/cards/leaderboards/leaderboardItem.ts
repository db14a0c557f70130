import type { FeedItem } from '@/data';

/** Its rank is its place in the list. Callers keep what else they need beside the benefit. */
export interface LeaderboardItem {
  data: FeedItem;
}

export type LeaderboardPress<Item> = (press: { item: Item; index: number }) => void;
