import type { GestureResponderEvent } from 'react-native';

/** Nobody reads a new page so fast that they mean to press something there. */
const DOUBLE_TAP_MS = 400;
const FINGER_WIDTH = 40;

/** By the phone's own time, since a busy app hears of a touch late. */
let touch = { pageX: NaN, pageY: NaN, timestamp: NaN };
let heardAt = -Infinity;
let hasPressed = false;
/** When the double tap began of which this touch is the second half. */
let beganAt = -Infinity;

export function noteTap({ nativeEvent: next }: GestureResponderEvent) {
  const isNear = Math.hypot(next.pageX - touch.pageX, next.pageY - touch.pageY) < FINGER_WIDTH;
  const isSecondHalf = hasPressed && isNear && next.timestamp - touch.timestamp < DOUBLE_TAP_MS;
  beganAt = isSecondHalf ? heardAt : -Infinity;
  touch = next;
  heardAt = performance.now();
  hasPressed = false;
}

/**
 * Whether a control may take a press. The first half of a double tap may have brought it under the finger: then the
 * second isn't meant for it. `lastPressedAt` tells whether the first was.
 */
export function takePress(lastPressedAt: number) {
  const isTouch = performance.now() - heardAt < DOUBLE_TAP_MS; // keyboards and screen readers press without one
  if (isTouch && lastPressedAt < beganAt) return false;
  hasPressed = true;
  return true;
}
