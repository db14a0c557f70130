import type { Push } from './types';

export type { PushPermission } from './types';

export const push: Push = {
  async getPermission() {
    const { getPermissionsAsync } = await import('expo-notifications');
    const { status, granted, canAskAgain } = await getPermissionsAsync();
    return { status, granted, canAskAgain };
  },
  async setBadgeCount(count) {
    const { setBadgeCountAsync } = await import('expo-notifications');
    await setBadgeCountAsync(count);
  },
  async getToken() {
    const { getMessaging, getToken } = await import('@react-native-firebase/messaging');
    return getToken(getMessaging());
  },
};
