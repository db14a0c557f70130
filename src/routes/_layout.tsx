export { ErrorBoundaryScreen as ErrorBoundary } from '@/shell/ErrorBoundaryScreen';
export { RootLayout as default } from '@/shell/RootLayout';

export const unstable_settings = { initialRouteName: '(main)/(tabs)/index' };
