import { needNativePart } from '@/platform/native-part';

import type { Push } from './types';

export type { PushPermission } from './types';

async function notifications() {
  needNativePart('ExpoNotificationPermissionsModule');
  return import('expo-notifications');
}

export const push: Push = {
  async getPermission() {
    const { status, granted, canAskAgain } = await (await notifications()).getPermissionsAsync();
    return { status, granted, canAskAgain };
  },
  async setBadgeCount(count) {
    await (await notifications()).setBadgeCountAsync(count);
  },
  async getToken() {
    needNativePart('NativeRNFBTurboApp');
    const { getMessaging, getToken } = await import('@react-native-firebase/messaging');
    return getToken(getMessaging());
  },
};
