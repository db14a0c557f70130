import { useEffect, useRef } from 'react';
import { View } from 'react-native';

/**
 * Stands before the first control of what opens over a page: the Tab key goes on from here, and afterwards from where
 * it was before. Not inside a layer that fades in, which can't take the focus yet.
 */
export function KeyboardStart() {
  const place = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    // Scrolling here would end the animation that brings a sheet in.
    (place.current as unknown as HTMLElement).focus({ preventScroll: true });
    return () => {
      // A moment later, as the page is still out of reach now.
      setTimeout(() => {
        const hasMovedOn = document.activeElement !== document.body;
        if (!hasMovedOn) before?.focus({ preventScroll: true });
      });
    };
  }, []);
  return <View ref={place} tabIndex={-1} style={{ position: 'absolute', outlineWidth: 0 }} />;
}
