import type { FeedItem, ItemState } from '@/data';

export interface BenefitItem {
  /** Without a benefit while it's loading. */
  data: FeedItem;
  /** Where a personalised section has it from. */
  feedType?: 'personalised' | 'fallback';
}

type States = ItemState<FeedItem | null>[];

/** Keeps the place of an item that is still loading. */
export const LOADING_ITEM: FeedItem = {};

// An item that can't be had any more leaves no empty card behind.
const itemsOf =
  (feedType?: BenefitItem['feedType']) =>
  (states: States): BenefitItem[] =>
    states.flatMap(({ data }) => (data ? [{ data, feedType }] : []));

export const feedItems = itemsOf();
export const fallbackItems = itemsOf('fallback');

const personalisedItems = itemsOf('personalised');

/**
 * Nothing before the first has come, since they take the place of others. A late one keeps its place among those that
 * are there: it's a rank.
 */
export const recommendedItems = (states: States): BenefitItem[] | undefined =>
  states.some(({ data }) => data) || !states.some(({ stage }) => stage === 'loading')
    ? personalisedItems(states.map((state) => (state.stage === 'loading' ? { ...state, data: LOADING_ITEM } : state)))
    : undefined;
