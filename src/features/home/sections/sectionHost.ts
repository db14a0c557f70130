import type { ItemsImpressionEvent, RowFlag } from '@/design-system';

export type SectionPressEvent<Item> =
  { type: 'see-all'; linkDestination: string; feedType?: string } | { type: 'content'; item: Item; index: number };

/** What the list around a section gives it and hears from it. Sections navigate by themselves. */
export interface SectionHost<Item> {
  /** True while the section is on screen. */
  isVisible?: RowFlag;
  onItemsImpressionChanged?: (event: ItemsImpressionEvent<Item>) => void;
  onPress?: (press: SectionPressEvent<Item>) => void;
}
