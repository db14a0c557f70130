import { useEffect, useEffectEvent } from 'react';

/** In a browser the Escape key stands in for the phone's back button. */
export function useBackPress(isActive: boolean, onBack: () => void) {
  const takeKey = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape') onBack();
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const listener = (event: KeyboardEvent) => takeKey(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, [isActive]);
}
