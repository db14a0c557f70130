import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { ItemsImpressionEvent } from '@/design-system';

import type { HomeSection } from './layout/homeSections';
import { sectionKeys, stayTogether } from './layout/sectionKeys';
import type { LayoutOrigin } from './layout/useHomeScreenConfig';
import { useHomeTouches } from './useHomeTouches';

interface Layout {
  sections: HomeSection[];
  origin: LayoutOrigin;
  /** When this changes, the member wants the layout as it is now. */
  request: string;
}

const touchesNow = () => useHomeTouches.getState().touches;

/**
 * A layout may come late: on a slow line, with a flag, or because the editors changed it. While it would move or replace
 * what the member has come upon, it waits until they ask for it.
 */
export function useCalmLayout(latest: Layout) {
  const [shown, setShown] = useState(latest);
  const inView = useRef<string[]>([]);
  const touchesBefore = useRef(touchesNow());

  const isNew = latest.sections !== shown.sections;
  if (latest.request !== shown.request || (isNew && shown.origin === 'nothing')) setShown(latest);
  useEffect(() => {
    touchesBefore.current = touchesNow();
  }, [latest.request]);

  function showCalmly() {
    const isCalm =
      latest.origin === shown.origin
        ? stayTogether(inView.current, sectionKeys(latest.sections))
        : touchesBefore.current === touchesNow();
    if (isNew && isCalm) setShown(latest);
  }
  const lookAgain = useEffectEvent(showCalmly);
  useEffect(() => lookAgain(), [latest.sections]);

  function look({ viewableItems }: ItemsImpressionEvent<HomeSection>) {
    const places = viewableItems.flatMap(({ index }) => index ?? []);
    // The next one peeps in already.
    inView.current = sectionKeys(shown.sections).slice(Math.min(...places), Math.max(...places) + 2);
    showCalmly();
  }

  return { sections: shown.sections, look };
}
