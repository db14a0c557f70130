import type { FeedItem } from '@/data';
import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';
import { type EventKey, track, type useAnalytics } from '@/reporting';

import type { SectionPressEvent } from './section';

export type Properties = Record<string, unknown>;

/** What analytics are told of a kind of section. Nothing is sent where there are no properties. */
export interface SectionReports<Item, Pressed = Item> {
  /** When the section itself comes into view. Most kinds report their items instead. */
  sectionSeen?: Properties;
  /** Gives nothing for an item that is still loading: there is nothing to see yet. */
  seen?: (item: Item, key: string) => Properties | undefined;
  pressed?: (press: SectionPressEvent<Pressed>) => Properties | undefined;
  /** "content interaction" unless given. */
  eventOf?: (press: SectionPressEvent<Pressed>) => EventKey;
}

export type TrackImpression = ReturnType<typeof useAnalytics>['trackImpression'];

/** An item is named by its section's place and its own, a section by its place alone. */
const positionOf = (section: number | undefined, item: number | null | undefined) =>
  section === undefined ? {} : { position: item == null ? section : `${section},${item}` };

/** Turns what a section tells its page into analytics events. Without a place they carry no position. */
export const reportingAt = <Item, Pressed>(
  place: number | undefined,
  trackImpression: TrackImpression,
  { seen, pressed, eventOf }: SectionReports<Item, Pressed>,
) => ({
  onItemsImpressionChanged: (event: ItemsImpressionEvent<Item>) =>
    cameIntoView(event).forEach(({ item, key, index }) => {
      const properties = seen?.(item, key);
      if (properties) void trackImpression('content impression', { ...properties, ...positionOf(place, index) });
    }),
  onPress: (press: SectionPressEvent<Pressed>) => {
    const properties = pressed?.(press);
    const position = positionOf(place, press.type === 'content' ? press.index : null);
    if (properties) void track(eventOf?.(press) ?? 'content interaction', { ...properties, ...position });
  },
});

export const seeAllButton = (linkDestination: unknown) => ({
  contentName: 'see all',
  contentType: 'button',
  linkDestination,
});

export const identify = ({ benefit, partner }: FeedItem) => ({
  benefitId: benefit?.id ?? '',
  contentType: benefit?.type ?? 'benefit',
  partnerId: partner?.id ?? '',
});

export const identifyWithName = (item: FeedItem) => ({
  ...identify(item),
  contentName: item.benefit?.displayName ?? '',
});
