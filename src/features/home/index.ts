// `layout` decides which sections the tab has; `@/sections` draws them.
export { HomeScreen } from './HomeScreen';
export { useGetHomeScreenQueryKeys } from './layout/useGetHomeScreenQueryKeys';
export { useHomeScreenConfig } from './layout/useHomeScreenConfig';
