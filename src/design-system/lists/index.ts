export { useRecyclingState } from '@shopify/flash-list';
export {
  COLUMN_GUTTER,
  ColumnComponent,
  GridContainer,
  ItemSeparatorComponent,
  useScreenContainerStyles,
} from './grid';
export { HorizontalCarousel, type HorizontalCarouselProps } from './HorizontalCarousel';
export { List, type ListHandle, type ListProps, type ListRowInfo } from './List';
export { type RowFlag, followRowFlag } from './rowFlags';
export { TimedCarousel, type TimedCarouselProps } from './TimedCarousel';
export { useIsScreenReaderOn } from './useIsScreenReaderOn';
export { useOnSeen } from './useOnSeen';
export { AppInSight, useScreenFlag } from './useScreenFlag';
export { type ItemVisibilityEntry, type ItemsImpressionEvent, cameIntoView } from './visibleRows';
