import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

import { partInFront } from './openOverlays';

/** In a browser the Escape key stands in for the phone's back button. */
export function useBackPress(content: RefObject<View | null>, onBack: (() => void) | undefined) {
  const takeKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented || partInFront() !== content) return;
    event.preventDefault(); // or what lies below may be in front by the time it hears of the key
    onBack?.();
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => takeKey(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
}
