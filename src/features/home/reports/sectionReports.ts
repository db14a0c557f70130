import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';
import { type EventKey, track, type useAnalytics } from '@/reporting';

export type Properties = Record<string, unknown>;

/** What analytics are told of a kind of section. Nothing is sent where there are no properties. */
export interface SectionReports<Item, Press> {
  seen?: (item: Item, key: string) => Properties | undefined;
  pressed: (press: Press) => Properties | undefined;
  /** "content interaction" unless given. */
  eventOf?: (press: Press) => EventKey;
}

export type TrackImpression = ReturnType<typeof useAnalytics>['trackImpression'];

/** An item is named by its section's place and its own, a section by its place alone. */
const positionOf = (section: number, item: number | null | undefined) =>
  item == null ? section : `${section},${item}`;

/** Turns what a section tells its list into analytics events. */
export const reportingAt =
  (place: number, trackImpression: TrackImpression) =>
  <Item, Press extends { index?: number } | object>({ seen, pressed, eventOf }: SectionReports<Item, Press>) => ({
    onItemsImpressionChanged: (event: ItemsImpressionEvent<Item>) =>
      cameIntoView(event).forEach(({ item, key, index }) => {
        const properties = seen?.(item, key);
        if (properties)
          void trackImpression('content impression', { ...properties, position: positionOf(place, index) });
      }),
    onPress: (press: Press) => {
      const properties = pressed(press);
      const position = positionOf(place, 'index' in press ? press.index : null);
      if (properties) void track(eventOf?.(press) ?? 'content interaction', { ...properties, position });
    },
  });

export const seeAllButton = (linkDestination: unknown) => ({
  contentName: 'see all',
  contentType: 'button',
  linkDestination,
});
