import { useRef } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { track } from '@/reporting';

import type { CardSide } from './motion/cardMotion';

interface Watched {
  cardSide: Readonly<SharedValue<CardSide>>;
  hasCodeError: boolean;
  /** The code that's there. */
  value: string | undefined;
}

const trackFlip = (side: CardSide) =>
  void track('content interaction', {
    contentName: side === 'back' ? 'Flip Card To Back' : 'Flip Card To Front',
    contentType: 'button',
    linkDestination: '',
    placement: 'id-card',
    shoppable: 'non-shoppable',
  });

/** Reports each side once for each code, whenever the card has turned. */
export function useIdCardAnalytics({ cardSide, hasCodeError, value }: Watched) {
  const told = useRef({ code: '', sides: new Set<CardSide>(), shown: '', hasFailed: false });

  function tell(side: CardSide) {
    const memory = told.current;
    if (memory.code !== (value ?? '')) Object.assign(memory, { code: value ?? '', sides: new Set() });
    if (value && !memory.sides.has(side)) {
      memory.sides.add(side);
      trackFlip(side);
    }
    if (value && !hasCodeError && memory.shown !== value) {
      memory.shown = value;
      void track('id code shown', {});
    }
    if (hasCodeError && !memory.hasFailed) void track('id code failed', {});
    memory.hasFailed = hasCodeError;
  }

  useAnimatedReaction(
    () => cardSide.value,
    (side, before) => {
      if (before && side !== before) scheduleOnRN(tell, side);
    },
  );
}
