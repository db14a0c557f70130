import { type PropsWithChildren, createContext, use, useEffect } from 'react';

import { useAppState } from '@/design-system';
import { Logger } from '@/logging';
import { updates } from '@/platform/updates';

export type UpdateStatus =
  'UPDATE_PENDING' | 'DOWNLOAD_ERROR' | 'DOWNLOADING' | 'UPDATE_AVAILABLE' | 'CHECK_ERROR' | 'CHECKING' | 'UP_TO_DATE';

interface AppUpdatesContextValue {
  runtimeVersion?: string;
  /** Absent while the scripts run that came with the installed app. */
  updateVersion?: string;
  updateStatus: UpdateStatus;
  isUpdateAvailable: boolean;
  isAppUpdating: boolean;
  updateApp(): Promise<void>;
}

const AppUpdatesContext = createContext<AppUpdatesContextValue>({
  updateStatus: 'UP_TO_DATE',
  isUpdateAvailable: false,
  isAppUpdating: false,
  updateApp: async () => {},
});

export function getUpdateStatus(state: ReturnType<typeof updates.useState>): UpdateStatus {
  if (state.isUpdatePending) return 'UPDATE_PENDING';
  if (state.downloadError) return 'DOWNLOAD_ERROR';
  if (state.isDownloading) return 'DOWNLOADING';
  if (state.isUpdateAvailable) return 'UPDATE_AVAILABLE';
  if (state.checkError) return 'CHECK_ERROR';
  return state.isChecking ? 'CHECKING' : 'UP_TO_DATE';
}

async function checkForUpdates() {
  try {
    Logger.info('AppUpdates:checkForUpdates', 'Checking for updates...');
    Logger.info('AppUpdates:checkForUpdates', `Update available: ${await updates.check()}`);
  } catch (error) {
    Logger.error('AppUpdatesProvider', 'checkForUpdates', error);
  }
}

async function updateApp() {
  try {
    Logger.info('AppUpdatesProvider', 'Downloading update...');
    await updates.fetch();
    Logger.info('AppUpdatesProvider:updateApp', 'Downloading complete. Reloading app...');
    await updates.reload();
  } catch (error) {
    Logger.error('AppUpdatesProvider', 'Failed to update app', error);
  }
}

const { runtimeVersion, updateId: updateVersion } = updates.running;

/** Looks for new scripts each time the app comes to the front. */
export function AppUpdatesProvider({ children }: PropsWithChildren) {
  const updateStatus = getUpdateStatus(updates.useState());
  const { appState } = useAppState();

  useEffect(() => {
    if (appState === 'active') void checkForUpdates();
  }, [appState]);

  const value: AppUpdatesContextValue = {
    runtimeVersion,
    updateVersion,
    updateStatus,
    isUpdateAvailable: ['UPDATE_AVAILABLE', 'DOWNLOADING', 'DOWNLOAD_ERROR', 'UPDATE_PENDING'].includes(updateStatus),
    isAppUpdating: updateStatus === 'DOWNLOADING',
    updateApp,
  };
  return <AppUpdatesContext value={value}>{children}</AppUpdatesContext>;
}

export const useAppUpdates = () => use(AppUpdatesContext);
