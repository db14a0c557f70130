import { useAppUpdates } from '@/updates';

import { CopyItem, DebugItem, DebugTitle, SecondaryButton } from '../pieces';

export function AppUpdatesSection() {
  const { runtimeVersion, updateVersion, updateStatus, isUpdateAvailable, updateApp } = useAppUpdates();
  return (
    <>
      <DebugTitle>Expo updates</DebugTitle>
      <CopyItem longValue label="Runtime version" value={runtimeVersion} />
      <DebugItem label="Update version" value={updateVersion} />
      <DebugItem label="Update status" value={updateStatus} />
      <DebugItem label="Is update available" value={isUpdateAvailable} />
      <SecondaryButton text="Force update" disabled={!isUpdateAvailable} onPress={() => void updateApp()} />
    </>
  );
}
