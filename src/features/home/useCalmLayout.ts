import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type ItemsImpressionEvent, type RowFlag, followRowFlag } from '@/design-system';

import type { HomeSection } from './layout/homeSections';
import { sectionKeys, stayTogether } from './layout/sectionKeys';

interface Layout {
  sections: HomeSection[];
  /** It only stands in until something is known. */
  isProvisional: boolean;
  /** When this changes, the member has asked for the layout as it is now. */
  request: string;
}

/**
 * A layout may come late: on a slow line, with a flag, or because the editors changed it. While it would move or replace
 * what the member looks at, it waits.
 */
export function useCalmLayout(latest: Layout, isScreenVisible: RowFlag) {
  const [shown, setShown] = useState(latest);
  const inView = useRef<string[]>([]);

  const isNew = latest.sections !== shown.sections;
  if (latest.request !== shown.request || (isNew && shown.isProvisional)) setShown(latest);

  function showCalmly() {
    if (isNew && stayTogether(inView.current, sectionKeys(latest.sections))) setShown(latest);
  }
  const lookAgain = useEffectEvent(showCalmly);
  useEffect(() => lookAgain(), [latest.sections]);

  const forgetView = useEffectEvent((isVisible: boolean) => {
    if (isVisible) return;
    inView.current = [];
    showCalmly();
  });
  useEffect(() => followRowFlag(isScreenVisible, forgetView), [isScreenVisible]);

  function look({ viewableItems }: ItemsImpressionEvent<HomeSection>) {
    const places = viewableItems.flatMap(({ index }) => index ?? []);
    // The next one peeps in already.
    inView.current = sectionKeys(shown.sections).slice(Math.min(...places), Math.max(...places) + 2);
    showCalmly();
  }

  return { sections: shown.sections, look };
}
