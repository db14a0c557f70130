import { useWindowDimensions } from 'react-native';

import type { SpacingKey } from './spacing';
import { theme } from './theme';

const { breakpoints } = theme;

export function useResponsive() {
  const { width } = useWindowDimensions();
  return {
    isTablet: width >= breakpoints.tablet && width < breakpoints.desktop,
    isGtTablet: width >= breakpoints.tablet,
    isDesktop: width >= breakpoints.desktop,
  };
}

/** The horizontal screen padding: the same as that of `constrainMaxWidth`, or full-width rows wouldn't line up with it. */
export function useResponsiveScreenPadding(): SpacingKey {
  const { width } = useWindowDimensions();
  const padding = theme.boxVariants.constrainMaxWidth.paddingHorizontal;
  const reached = (['maxWidth', 'desktop', 'tablet'] as const).find((name) => width >= breakpoints[name]);
  return padding[reached ?? 'phone'];
}
