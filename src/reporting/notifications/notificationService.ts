import { Logger } from '@/logging';
import { opener } from '@/platform/opener';
import { push } from '@/platform/push';
import { persistedStorage } from '@/storage';

import { getConsentStatus } from '../consent/serviceConsent';
import { EXPONEA_PROPERTIES, Exponea } from '../marketing/exponea';
import { Firebase } from './firebase';

const CATEGORY = 'notification-service';
const ASKED = 'push-permission-asked';

/** Android calls it a refusal, too, when nobody has asked yet; so the app remembers whether it has. */
async function readPermission() {
  const { status, granted, canAskAgain } = await push.getPermission();
  const isUntold = status === 'denied' && canAskAgain && !persistedStorage.getItem(ASKED);
  return { status: isUntold ? ('undetermined' as const) : status, granted };
}

/** Lets the marketing platform, which sends the pushes, reach this phone if the member allows it to. */
async function updateFirebaseToken() {
  if (!getConsentStatus('bloomReach')) return; // asking for the address registers the phone
  const token = (await Firebase.getFCMToken()) ?? '';
  await Exponea.setCustomerProperty(EXPONEA_PROPERTIES.google_push_notification_id, token);
  Logger.info('NotificationService', 'Update Exponea custom property with FCM token');
}

export const notificationService = {
  /** Whether the system has already asked the member, whatever they said. */
  async checkHasRequestedPermissions() {
    try {
      return (await readPermission()).status !== 'undetermined';
    } catch (error) {
      Logger.error(CATEGORY, 'Error getting notification permissions', error);
      return false;
    }
  },

  openAppNotificationSettings: () => opener.openSettings(),

  /** Asks the member; true when pushes may be shown. */
  async requestPermissions() {
    try {
      const granted = await Exponea.requestPushAuthorization();
      persistedStorage.setItem(ASKED, 'yes');
      Logger.info(CATEGORY, 'Permissions: Granted', { granted });
      if (granted) updateFirebaseToken().catch(() => {}); // told again at the next start
      return granted;
    } catch (error) {
      Logger.error(CATEGORY, 'Error requesting notification permissions', error);
      return false;
    }
  },

  /** Undefined when it can't be read. */
  async getNotificationPermissionStatus() {
    try {
      const permission = await readPermission();
      Logger.info(CATEGORY, 'Push notifications permission status', permission);
      return permission;
    } catch (error) {
      Logger.error(CATEGORY, 'Error checking notification permissions', error);
      return undefined;
    }
  },

  async clearNotificationBadge() {
    try {
      await push.setBadgeCount(0);
    } catch (error) {
      Logger.error(CATEGORY, 'Failed to clear notification badge', error);
    }
  },

  updateFirebaseToken,
};
