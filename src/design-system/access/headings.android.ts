import { NavigationContext } from 'expo-router/react-navigation';
import { type RefObject, use, useCallback } from 'react';
import type { Text, View } from 'react-native';

import { PartInFront } from './PartInFront';

interface Heading {
  text: Text;
  part?: RefObject<View | null>;
  isOnOpenPage: () => boolean;
}

const headings = new Set<Heading>();

/** Notes a heading, which the phone tells from other texts only when it reads them out. */
export function useHeading() {
  const part = use(PartInFront);
  const page = use(NavigationContext);
  return useCallback(
    (text: Text | null) => {
      if (!text) return undefined;
      const heading = { text, part, isOnOpenPage: () => page?.isFocused() ?? true };
      headings.add(heading);
      return () => void headings.delete(heading);
    },
    [part, page],
  );
}

/** The first heading in a part that lies in front, or on the open page. */
export const findHeading = (part?: RefObject<View | null>) =>
  Array.from(headings).find((heading) => heading.part === part && heading.isOnOpenPage())?.text;
