import { type RowFlag, createRowFlag, turnRowFlag } from './rowFlags';

/** One item that is visible, or whose visibility has changed. */
export interface ItemVisibilityEntry<Item> {
  item: Item;
  key: string;
  /** Position in the list's data. */
  index: number | null;
  isViewable: boolean;
  /** Milliseconds since the epoch. */
  timestamp: number;
}

export interface ItemsImpressionEvent<Item = unknown> {
  /** Items that came into view and items that left. */
  changed: ItemVisibilityEntry<Item>[];
  viewableItems: ItemVisibilityEntry<Item>[];
}

/** What the member has just got to see. Who also reported what left would do so after leaving the screen. */
export const cameIntoView = <Item>({ changed }: ItemsImpressionEvent<Item>) =>
  changed.filter(({ isViewable }) => isViewable);

type Entries<Item> = ItemVisibilityEntry<Item>[];

/**
 * Knows which rows of a list are on screen: those that the list shows, as long as the list itself is on screen.
 * Each step gives the event to report, if there is one.
 */
export function createVisibleRows<Item>() {
  const flags = new Map<string, RowFlag>();
  let isListOnScreen = true;
  let shown: Entries<Item> = [];
  let seen: Entries<Item> = [];

  function settle(): ItemsImpressionEvent<Item> | undefined {
    const now = isListOnScreen ? shown : [];
    const keysNow = new Set(now.map(({ key }) => key));
    const keysBefore = new Set(seen.map(({ key }) => key));
    const came = now.filter(({ key }) => !keysBefore.has(key));
    const left = seen.filter(({ key }) => !keysNow.has(key));
    seen = now;
    flags.forEach((flag, key) => turnRowFlag(flag, keysNow.has(key)));
    if (!isListOnScreen || came.length + left.length === 0) return undefined;

    const timestamp = Date.now();
    return {
      viewableItems: now,
      changed: [...came, ...left.map((entry) => ({ ...entry, isViewable: false, timestamp }))],
    };
  }

  return {
    flagOf(key: string): RowFlag {
      const flag = flags.get(key) ?? createRowFlag();
      flags.set(key, flag);
      return flag;
    },
    show(entries: Entries<Item>) {
      shown = entries;
      return settle();
    },
    /** For rows that can't be told apart by their keys: those on screen are reported as new. */
    forget() {
      seen = [];
    },
    turnList(isOnScreen: boolean) {
      isListOnScreen = isOnScreen;
      return settle();
    },
  };
}
