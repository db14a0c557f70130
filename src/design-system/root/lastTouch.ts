let touchedAt = -Infinity;

function note() {
  touchedAt = performance.now(); // members can't set this clock
}

/** For the view around the whole app. */
export const notingTouches = {
  onStartShouldSetResponderCapture: () => {
    note();
    return false;
  },
  onClickCapture: note, // screen readers and keyboards press without a finger
};

/** How long ago the member touched the app, wherever that was. */
export const msSinceLastTouch = () => performance.now() - touchedAt;
