import { useRef } from 'react';

import { takePress } from '../root/doubleTap';

type Callback<Args extends unknown[]> = (...args: Args) => void;

/**
 * Lets a press through when at least `waitMs` have passed since the last one that it let through, unless it's the second
 * half of a double tap. With 0 it counts both halves of one that began here.
 */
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
    const isTooSoon = now - lastPassedAt.current < waitMs;
    if (isTooSoon || !takePress(waitMs > 0 ? undefined : lastPassedAt.current)) return;
    lastPassedAt.current = now;
    callback(...args);
  };
}
