import type { RefObject } from 'react';
import type { Text, View } from 'react-native';

const HEADINGS = 'h1, h2, h3, h4, h5, h6, [role=heading]';

/** The browser finds headings by itself. */
export const useHeading = (): undefined => undefined;

/** The first heading in sight, in this part of the page or anywhere. */
export function findHeading(part?: RefObject<View | null>) {
  const place = (part?.current as unknown as HTMLElement | null | undefined) ?? document;
  const headings = Array.from(place.querySelectorAll<HTMLElement>(HEADINGS));
  const isInSight = (heading: HTMLElement) =>
    heading.checkVisibility({ visibilityProperty: true }) && !heading.closest('[inert]');
  return headings.find(isInSight) as unknown as Text | undefined;
}
