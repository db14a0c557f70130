import { useEffect, useRef } from 'react';
import { View } from 'react-native';

/** First in what opens over a page: the Tab key goes on from here, and from where it was before once this is gone. */
export function KeyboardStart() {
  const place = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    // Scrolling there would end the animation that brings it in.
    (place.current as unknown as HTMLElement).focus({ preventScroll: true });
    return () => before?.focus({ preventScroll: true });
  }, []);
  return <View ref={place} tabIndex={-1} style={{ outlineWidth: 0 }} />;
}
