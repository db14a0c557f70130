import type { PropsWithChildren } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { notingTouches } from './lastTouch';

/** Fills the window, so that gestures work in all of it. */
export const GestureProvider = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView style={{ flex: 1 }} {...notingTouches}>
    {children}
  </GestureHandlerRootView>
);
