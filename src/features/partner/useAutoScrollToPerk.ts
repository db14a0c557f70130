import { type RefObject, useEffect } from 'react';

import type { ListHandle } from '@/design-system';

import { BENEFIT_CARD_ANIMATION_DURATION_MS } from './benefit-card/AnimatedContainer';
import type { PartnerScreenItem } from './sections/partnerScreenConfig';

const GAP = 8;

interface Options {
  list: RefObject<ListHandle<PartnerScreenItem> | null>;
  sections: PartnerScreenItem[];
  focusedBenefitId: string | undefined;
  /** What the header takes from the top of the page. */
  headerHeight: number;
}

/** Brings the open card into view, once it has opened and the sections have settled. */
export function useAutoScrollToPerk({ list, sections, focusedBenefitId, headerHeight }: Options) {
  const index = sections.findIndex((section) => section.type === 'benefit' && section.benefit.id === focusedBenefitId);
  useEffect(() => {
    if (index < 0) return undefined;
    const timer = setTimeout(() => {
      void list.current?.scrollToIndex({ index, animated: true, viewOffset: -(headerHeight + GAP) });
    }, BENEFIT_CARD_ANIMATION_DURATION_MS);
    return () => clearTimeout(timer);
  }, [list, index, focusedBenefitId, headerHeight]);
}
