import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactElement, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

import { InnerList } from './InnerList';
import { type RowFlag, followRowFlag } from './rowFlags';
import { usePlaces } from './usePlaces';
import { useSameWhileEqual } from './useSameWhileEqual';
import { type ItemsImpressionEvent, createVisibleRows } from './visibleRows';

export type ListHandle<Item> = FlashListRef<Item>;

export type ListRowInfo<Item> = ListRenderItemInfo<Item> & {
  /** Hand it to the lists and carousels inside the row. */
  isVisible: RowFlag;
};

type OwnProps<Item> = {
  renderItem?: (row: ListRowInfo<Item>) => ReactElement | null | undefined;
  /** The flag of the row that holds this list: while it is off, nothing in here counts as seen. */
  isVisible?: RowFlag;
  onItemsImpressionChanged?: (event: ItemsImpressionEvent<Item>) => void;
  ref?: Ref<ListHandle<Item>>;
};

type ReplacedProps =
  | 'renderItem'
  | 'maintainVisibleContentPosition'
  | 'onContentSizeChange'
  | 'onViewableItemsChanged'
  | 'viewabilityConfig'
  | 'viewabilityConfigCallbackPairs';

export type ListProps<Item> = OwnProps<Item> & Omit<FlashListProps<Item>, ReplacedProps>;

/** A quarter of a row is enough, or sections taller than the screen would never count. */
const viewability = { itemVisiblePercentThreshold: 25, minimumViewTime: 250 };

/** How long a list may take to lay out its new rows. */
const SETTLING_MS = 50;

/** Does it a moment later: now the list still has the old positions, and for a while some beyond the new end. */
function onceLaidOut(step: () => void) {
  let timer = setTimeout(function attempt() {
    try {
      step();
    } catch {
      timer = setTimeout(attempt, SETTLING_MS);
    }
  });
  return () => clearTimeout(timer);
}

/** A list that has become shorter has no place any more for a row that is about to leave. */
function tellSize(event: LayoutChangeEvent, onLayout: ViewProps['onLayout']) {
  try {
    onLayout?.(event);
  } catch {
    // The row leaves anyway.
  }
}

/** Recycled rows lie in any order. Some reach over the end of the row above: see `SectionBackground`. */
const Row = ({ index, style, onLayout, ...props }: ViewProps & { index: number; ref?: Ref<View> }) => (
  <View style={[style, { zIndex: index }]} onLayout={(event) => tellSize(event, onLayout)} {...props} />
);

/**
 * The one list of the app: vertical, horizontal or in columns. Its rows are recycled and keep their state, so use
 * `useRecyclingState` in them, or a `key` of the item's identifier. In a browser its parent needs a height.
 */
export function List<Item>(props: ListProps<Item>) {
  const { renderItem, isVisible, onItemsImpressionChanged, keyExtractor, ref, ...rest } = props;
  const data = useSameWhileEqual(props.data);
  const list = useRef<ListHandle<Item>>(null);
  // The same at each drawing, so that it's there while the rows are being laid out.
  useImperativeHandle(ref, () => list.current as ListHandle<Item>, []);
  const [rows] = useState(() => createVisibleRows<Item>());
  const [canScroll, setCanScroll] = useState(false);

  const report = (event: ItemsImpressionEvent<Item> | undefined) => event && onItemsImpressionChanged?.(event);
  const turnList = useEffectEvent((isOnScreen: boolean) => report(rows.turnList(isOnScreen)));
  useEffect(() => followRowFlag(isVisible, turnList), [isVisible]);

  // The list only notices that other positions are in view. New items at the same positions are news too.
  const lookAgain = useEffectEvent(() => {
    if (!keyExtractor) rows.forget();
    list.current?.recomputeViewableItems();
  });
  const dataSeen = useRef(data);
  useEffect(() => {
    if (dataSeen.current === data) return undefined;
    dataSeen.current = data;
    return onceLaidOut(() => lookAgain());
  }, [data]);

  return (
    <InnerList>
      <FlashList
        CellRendererComponent={Row}
        {...rest}
        ref={list}
        data={data}
        extraData={usePlaces(data)} // rows are drawn anew for another item, but not for another place
        keyExtractor={keyExtractor}
        // What is in view keeps its place when something comes, goes or grows above it. Where nothing can move, the list
        // would take new rows for rows out of view.
        maintainVisibleContentPosition={{ disabled: !canScroll }}
        onContentSizeChange={(_, height) => setCanScroll(height > (list.current?.getWindowSize().height ?? 0) + 1)}
        renderItem={(row) => {
          const key = keyExtractor?.(row.item, row.index) ?? String(row.index);
          return renderItem?.({ ...row, isVisible: rows.flagOf(key) }) ?? null;
        }}
        viewabilityConfig={viewability}
        onViewableItemsChanged={({ viewableItems }) =>
          report(rows.show(viewableItems.filter(({ item }) => item !== undefined)))
        }
      />
    </InnerList>
  );
}
