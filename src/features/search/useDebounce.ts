import { useEffect, useRef, useState } from 'react';

/** Follows a text once the member pauses. What is pasted or suggested comes whole, so it's taken at once. */
export function useDebounce(text: string, pauseMs: number) {
  const [debounced, setDebounced] = useState(text);
  const before = useRef('');
  useEffect(() => {
    const isWhole = text.length - before.current.length > 1;
    before.current = text;
    const timer = setTimeout(() => setDebounced(text), isWhole ? 0 : pauseMs);
    return () => clearTimeout(timer);
  }, [text, pauseMs]);
  return debounced;
}
