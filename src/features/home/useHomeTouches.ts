import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { create } from 'zustand';

/**
 * Grows whenever the member scrolls or presses something on the home tab. Whoever wants to put something else there
 * notes the number, and leaves the tab alone once it's another one.
 */
export const useHomeTouches = create(() => ({ touches: 0 }));

const count = () => useHomeTouches.setState(({ touches }) => ({ touches: touches + 1 }));

/** For the view around all that can be touched. */
export const countingTouches = {
  onStartShouldSetResponderCapture: () => {
    count();
    return false;
  },
  // Screen readers and keyboards press without a finger: the phone tells of a click, the browser of a key.
  onClickCapture: count,
  onKeyDownCapture: count,
};

/** Nor does it take a finger to scroll. */
export const countScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
  if (nativeEvent.contentOffset.y > 0) count();
};
