import type { GestureResponderEvent } from 'react-native';

/** Nobody reads a new page so fast that they mean to press something there. */
const DOUBLE_TAP_MS = 400;
const FINGER_WIDTH = 40;

/** `timestamp` is the phone's own time, since a busy app hears of a touch late. */
let touch = { pageX: NaN, pageY: NaN, timestamp: NaN, heardAt: -Infinity };
/** The last one that pressed something. */
let counted = touch;

export function noteTap({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) {
  touch = { pageX, pageY, timestamp, heardAt: performance.now() };
}

function isDoubleTap() {
  const isNear = Math.hypot(touch.pageX - counted.pageX, touch.pageY - counted.pageY) < FINGER_WIDTH;
  return touch !== counted && isNear && touch.timestamp - counted.timestamp < DOUBLE_TAP_MS;
}

/**
 * Whether a control may take a press. The first half of a double tap may have brought it under the finger: then the
 * second isn't meant for it, nor a third. A control that counts both halves says when it was last pressed.
 */
export function takePress(lastPressedAt = -Infinity) {
  const isTouch = performance.now() - touch.heardAt < DOUBLE_TAP_MS; // keyboards and screen readers press without one
  if (isTouch && isDoubleTap() && lastPressedAt < counted.heardAt) return false;
  counted = touch;
  return true;
}
