import { useSyncExternalStore } from 'react';

import { onStandInState, record, standInState } from '@/platform/stand-in';
import type { Updates, UpdatesState } from './types';

const idle: UpdatesState = {
  isChecking: false,
  isUpdateAvailable: false,
  isDownloading: false,
  isUpdatePending: false,
};

const states: Record<string, UpdatesState> = {
  none: idle,
  available: { ...idle, isUpdateAvailable: true },
  downloading: { ...idle, isUpdateAvailable: true, isDownloading: true },
  pending: { ...idle, isUpdateAvailable: true, isUpdatePending: true },
  'check-error': { ...idle, checkError: new Error('The update service does not answer') },
  'download-error': { ...idle, isUpdateAvailable: true, downloadError: new Error('The download broke off') },
};

let current = idle;

const follow = (onChange: () => void) =>
  onStandInState(({ device }) => {
    current = states[device.update] ?? idle;
    onChange();
  });

export const updates: Updates = {
  running: { runtimeVersion: '1.0.0', isEmbedded: true },
  useState: () => useSyncExternalStore(follow, () => current),
  check: async () => {
    record('updates', 'check');
    const { device } = await standInState();
    if (device.update === 'check-error') throw states['check-error']?.checkError;
    return device.update !== 'none';
  },
  fetch: async () => {
    record('updates', 'fetch');
    const { device } = await standInState();
    if (device.update === 'download-error') throw states['download-error']?.downloadError;
  },
  reload: async () => {
    record('updates', 'reload');
    if (typeof window !== 'undefined') window.location?.reload();
  },
};
