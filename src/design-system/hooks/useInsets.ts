import { HeaderHeightContext } from 'expo-router/react-navigation';
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { theme } from '../theme';

/** Room for the tab bar, kept free on screens without one too. */
const BOTTOM_BAR_HEIGHT = 84;

/** The room that a screen leaves clear: at its top the header, or else the status bar. */
export function useInsets() {
  const headerHeight = Math.ceil(useContext(HeaderHeightContext) ?? 0);
  const safeArea = useSafeAreaInsets();
  return { top: headerHeight || safeArea.top + theme.spacing.s4, bottom: safeArea.bottom + BOTTOM_BAR_HEIGHT };
}
