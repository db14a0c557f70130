import type { GestureResponderEvent } from 'react-native';

import { noteTap } from './doubleTap';

let touchedAt = -Infinity;

function note() {
  touchedAt = performance.now(); // members can't set this clock
}

/** For the view around the whole app. */
export const notingTouches = {
  onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
    note();
    noteTap(event);
    return false;
  },
  onClickCapture: note, // screen readers and keyboards press without a finger
};

/** How long ago the member touched the app, wherever that was. */
export const msSinceLastTouch = () => performance.now() - touchedAt;
