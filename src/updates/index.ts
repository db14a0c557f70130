export { AppUpdatesProvider, useAppUpdates } from './AppUpdatesProvider';
