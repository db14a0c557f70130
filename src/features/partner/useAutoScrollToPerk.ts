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
 * Brings the open card to the top of the page. A page that opens with it stands there from the start; a card that the
 * member opens moves there at once, so that all is still when its code arrives.
 */
export function useAutoScrollToPerk({ list, sections, focusedBenefitId, headerHeight }: Options) {
  const pressed = useRef({ id: '', top: 0 });
  const broughtId = useRef<string>(undefined);

  const indexOf = (benefitId: string | undefined) =>
    sections.findIndex((section) => section.type === 'benefit' && section.benefit.id === benefitId);
  const topOf = (index: number) => list.current?.getLayout(index)?.y ?? 0;

  return {
    /** Call it before the card opens. */
    onPressCard(benefitId: string) {
      pressed.current = { id: benefitId, top: topOf(indexOf(benefitId)) };
    },
    /** Call it whenever the list has laid out its rows. */
    onCommitLayoutEffect() {
      if (broughtId.current === focusedBenefitId) return;
      const index = indexOf(focusedBenefitId);
      if (focusedBenefitId && index < 0) return;
      broughtId.current = focusedBenefitId;
      if (index < 0 || !list.current) return;

      const distance = headerHeight + GAP;
      if (pressed.current.id !== focusedBenefitId) {
        void list.current.scrollToIndex({ index, animated: false, viewOffset: -distance });
        return;
      }
      // Another card that closed above has pulled this one up: it starts from where the finger is.
      const moved = topOf(index) - pressed.current.top;
      const offset = list.current.getAbsoluteLastScrollOffset() + moved;
      list.current.scrollToOffset({ offset, animated: false });
      const target = list.current.getFirstItemOffset() + topOf(index) - distance;
      list.current.scrollToOffset({ offset: target, animated: true });
    },
  };
}
