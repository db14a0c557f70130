import { Gesture, type TapGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useThrottle } from '@/design-system';

/** Which part of the card was pressed. */
export interface PromoPressEvent {
  type: 'card' | 'partnerLogo';
}

export type OnPromoPress = (event: PromoPressEvent) => void;

interface PromoTap extends PromoPressEvent {
  onPress?: OnPromoPress;
  isPressed: SharedValue<boolean>;
  /** The tap of what lies around, which this one keeps from counting too. */
  outer?: TapGesture;
}

/** A recogniser instead of a button: it lets go when the finger moves on to scroll, and one can lie in another. */
export function usePromoTap({ type, onPress, isPressed, outer }: PromoTap): TapGesture {
  const press = useThrottle(onPress, 1000);
  const deliver = () => press?.({ type });
  const tap = Gesture.Tap()
    .maxDistance(10)
    .maxDuration(500)
    .onBegin(() => isPressed.set(true))
    .onEnd((_, isTap) => {
      if (isTap) scheduleOnRN(deliver);
    })
    .onFinalize(() => isPressed.set(false));
  return outer ? tap.blocksExternalGesture(outer) : tap;
}
