import { reloadAppAsync } from 'expo';
import * as ExpoUpdates from 'expo-updates';

import type { Updates } from './types';

function runningGroup() {
  const metadata = (ExpoUpdates.manifest as { metadata?: { updateGroup?: unknown } }).metadata;
  return typeof metadata?.updateGroup === 'string' ? metadata.updateGroup : undefined;
}

export const updates: Updates = {
  running: {
    runtimeVersion: ExpoUpdates.runtimeVersion ?? '',
    updateId: ExpoUpdates.isEmbeddedLaunch ? undefined : (ExpoUpdates.updateId ?? undefined),
    isEmbedded: ExpoUpdates.isEmbeddedLaunch,
    updateGroup: runningGroup(),
  },
  useState: ExpoUpdates.useUpdates,
  check: async () => ExpoUpdates.isEnabled && (await ExpoUpdates.checkForUpdateAsync()).isAvailable,
  fetch: async () => void (await ExpoUpdates.fetchUpdateAsync()),
  // Without an update address the service is off and can't reload anything.
  reload: () => (ExpoUpdates.isEnabled ? ExpoUpdates.reloadAsync() : reloadAppAsync()),
};
