import { type RefObject, useRef } from 'react';

import type { ListHandle } from '@/design-system';

import type { PartnerScreenItem } from './sections/partnerScreenConfig';

const GAP = 8;

interface Options {
  list: RefObject<ListHandle<PartnerScreenItem> | null>;
  sections: PartnerScreenItem[];
  focusedBenefitId: string | undefined;
  /** What the header takes from the top of the page. */
  headerHeight: number;
}

/**
 * Puts the open card to the top of the page, before anybody sees it open: a page that still moved when the code
 * arrives would take the button away from the finger. Gives what the list has to call when it has laid out its rows.
 */
export function useAutoScrollToPerk({ list, sections, focusedBenefitId = '', headerHeight }: Options) {
  const shownId = useRef('');
  return function bringOpenCardIntoView() {
    const index = sections.findIndex(
      (section) => section.type === 'benefit' && section.benefit.id === focusedBenefitId,
    );
    if (shownId.current === focusedBenefitId || (focusedBenefitId && index < 0)) return;
    shownId.current = focusedBenefitId;
    if (index >= 0) void list.current?.scrollToIndex({ index, animated: false, viewOffset: -(headerHeight + GAP) });
  };
}
