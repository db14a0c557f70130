// `layout` decides which sections the tab has; `@/sections` draws them.
export { HomeScreen } from './HomeScreen';
export { useHomeScreenConfig } from './layout/useHomeScreenConfig';
export { useRefetchHomeScreen } from './layout/useRefetchHomeScreen';
export { useHomeTouches } from './useHomeTouches';
