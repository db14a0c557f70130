export { ErrorBoundaryScreen as ErrorBoundary } from '@/shell/start/ErrorBoundaryScreen';
export { RootLayout as default } from '@/shell/start/RootLayout';

/** Whatever an address or a link opens, home lies beneath it. */
export const unstable_settings = { anchor: '(main)' };
