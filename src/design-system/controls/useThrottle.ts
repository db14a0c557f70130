import { useRef } from 'react';

type Callback<Args extends unknown[]> = (...args: Args) => void;

/** Lets a call through when at least `waitMs` have passed since the last one that it let through. */
export function useThrottle<Args extends unknown[]>(callback: Callback<Args>, waitMs?: number): Callback<Args>;
export function useThrottle<Args extends unknown[]>(
  callback: Callback<Args> | undefined,
  waitMs?: number,
): Callback<Args> | undefined;
export function useThrottle<Args extends unknown[]>(callback: Callback<Args> | undefined, waitMs = 0) {
  const lastPassedAt = useRef(-Infinity);
  if (!callback) return undefined;

  return (...args: Args) => {
    const now = performance.now();
    if (now - lastPassedAt.current < waitMs) return;
    lastPassedAt.current = now;
    callback(...args);
  };
}
