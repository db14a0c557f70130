import { type ReactElement, useEffect, useMemo, useRef, useState } from 'react';

import { Box, theme, useResponsiveScreenPadding } from '../theme';
import { type Column, toCardEntries, toColumns } from './columns';
import { List, type ListHandle, type ListProps, type ListRowInfo } from './List';
import { Mirror } from './Mirror';
import { useSameWhileEqual } from './useSameWhileEqual';
import type { ItemsImpressionEvent } from './visibleRows';

type ReplacedProps =
  | 'data'
  | 'ListEmptyComponent'
  | 'renderItem'
  | 'keyExtractor'
  | 'getItemType'
  | 'onItemsImpressionChanged'
  | 'overrideItemLayout'
  | 'ref';

export type HorizontalCarouselProps<Item> = Omit<ListProps<Column<Item>>, ReplacedProps> & {
  data?: readonly Item[] | null;
  /** Cards in a column, and the width of each. */
  numRows?: { count: number; width?: number };
  renderItem?: (card: Omit<ListRowInfo<Column<Item>>, 'item'> & { item: Item }) => ReactElement | null | undefined;
  keyExtractor?: (item: Item, index: number) => string;
  ListEmptyComponent?: ReactElement;
  getItemType?: (item: Item, index: number) => string | number | undefined;
  onItemsImpressionChanged?: (event: ItemsImpressionEvent<Item>) => void;
  /** Goes back to the first card whenever it gets other data. */
  resetScrollOnDataChange?: boolean;
};

const oneRow = { count: 1, width: undefined };

/** A list cuts off what reaches over its edge: room for the cards' shadows and for the ring around a focused one. */
const SHADOW = theme.spacing.s1;

/** How far beyond the edge cards are drawn, once the carousel has been touched. Most never are. */
const AHEAD = 250;

const Gap = () => <Box paddingStart="s2" />;

export function HorizontalCarousel<Item>({
  data,
  numRows: { count, width } = oneRow,
  renderItem,
  keyExtractor,
  getItemType,
  onItemsImpressionChanged,
  resetScrollOnDataChange = false,
  contentContainerStyle,
  ListEmptyComponent,
  ...list
}: HorizontalCarouselProps<Item>) {
  const handle = useRef<ListHandle<Column<Item>>>(null);
  const screenPadding = theme.spacing[useResponsiveScreenPadding()];
  const [isTouched, setIsTouched] = useState(false);
  const drawAhead = () => setIsTouched(true);
  // The list takes other columns for other content, so they have to stay the same.
  const items = useSameWhileEqual(data);
  const columns = useMemo(() => items && toColumns(items, count), [items, count]);

  useEffect(() => {
    if (resetScrollOnDataChange) handle.current?.scrollToOffset({ offset: 0, animated: false });
  }, [data, resetScrollOnDataChange]);

  return (
    <Mirror direction="ltr">
      <List
        ref={handle}
        horizontal
        showsHorizontalScrollIndicator={false}
        drawDistance={isTouched ? AHEAD : 0}
        onTouchStart={drawAhead}
        onScroll={drawAhead}
        data={columns}
        ItemSeparatorComponent={Gap}
        ListEmptyComponent={ListEmptyComponent && <Mirror direction="rtl">{ListEmptyComponent}</Mirror>}
        style={{ marginVertical: -SHADOW }}
        contentContainerStyle={[{ paddingHorizontal: screenPadding, paddingVertical: SHADOW }, contentContainerStyle]}
        keyExtractor={keyExtractor && ((column, index) => column.map((item) => keyExtractor(item, index)).join('.'))}
        getItemType={getItemType && ((column, index) => column.map((item) => getItemType(item, index)).join('.'))}
        onItemsImpressionChanged={({ changed, viewableItems }) =>
          onItemsImpressionChanged?.({
            changed: toCardEntries(changed, count),
            viewableItems: toCardEntries(viewableItems, count),
          })
        }
        renderItem={(row) => (
          <Mirror direction="rtl">
            <Box width={width} flexGrow={1} gap="s2">
              {row.item.map((item, place) => {
                const index = row.index * count + place;
                return (
                  <Box key={keyExtractor?.(item, index) ?? place} flexGrow={1}>
                    {renderItem?.({ ...row, item, index })}
                  </Box>
                );
              })}
            </Box>
          </Mirror>
        )}
        {...list}
      />
    </Mirror>
  );
}
