import Exponea from 'react-native-exponea-sdk';
import { HttpLoggingLevel, PushTokenTrackingFrequency } from 'react-native-exponea-sdk/lib/Configuration';
import { type InAppMessage, LogLevel } from 'react-native-exponea-sdk/lib/ExponeaType';
import type { JsonObject } from 'react-native-exponea-sdk/lib/Json';

import { needNativePart } from '@/platform/native-part';
import { push } from '@/platform/push';

import { ContentBlockPlaceholder } from './NativeContentBlockPlaceholder';
import type { Marketing, MarketingSettings } from './types';

export type * from './types';

const configuration = ({ address, projectToken, authorizationToken, isTalkative }: MarketingSettings) => ({
  baseUrl: address,
  projectToken,
  authorizationToken,
  pushTokenTrackingFrequency: PushTokenTrackingFrequency.EVERY_LAUNCH,
  android: {
    automaticPushNotifications: true,
    httpLoggingLevel: isTalkative ? HttpLoggingLevel.BODY : HttpLoggingLevel.NONE,
    pushIconResourceName: 'notification_icon',
    pushAccentColorName: 'notification_icon_color',
  },
});

/** The package is loaded by its first use. */
function sdk() {
  needNativePart('Exponea');
  return Exponea;
}

/** Android tells the phone's address once, and the platform forgets it whenever it's stopped. */
async function tellPushToken() {
  try {
    await sdk().trackPushToken(await push.getToken());
  } catch {
    // A phone without a push service.
  }
}

const ownMessage = (message?: InAppMessage) =>
  message && { id: message.id, type: message.message_type, variantId: message.variant_id };

export const marketing: Marketing = {
  setLogLevel: async (level) => sdk().setLogLevel(LogLevel[level]),
  isConfigured: async () => sdk().isConfigured(),
  async configure(settings) {
    await sdk().configure(configuration(settings));
    void tellPushToken();
  },
  stop: async () => sdk().stopIntegration(),
  identifyCustomer: async (ids, properties) => sdk().identifyCustomer(ids, properties as JsonObject),
  anonymize: async () => sdk().anonymize(),
  trackEvent: async (name, properties) => sdk().trackEvent(name, properties as JsonObject),
  async trackContentBlock({ kind, placeholderId, contentBlock, ...details }) {
    const trackers = {
      shown: sdk().trackInAppContentBlockShown,
      click: sdk().trackInAppContentBlockClick, // refused by version 2.5, whose Kotlin wants a type that no script has
      close: sdk().trackInAppContentBlockClose,
      error: sdk().trackInAppContentBlockError,
    };
    // The types ask for texts only, but the phone's side reads records, and under these names.
    const payload = {
      placeholderId,
      inAppContentBlock: contentBlock,
      ...('action' in details && { inAppContentBlockAction: details.action }),
      ...('errorMessage' in details && { errorMessage: details.errorMessage }),
    };
    await trackers[kind](payload as unknown as Record<string, string>);
  },
  requestPushAuthorization: async () => sdk().requestPushAuthorization(),
  onPushOpened(listener) {
    sdk().setPushOpenedListener(listener);
    return () => sdk().removePushOpenedListener();
  },
  onInAppMessage: (listener) =>
    sdk().setInAppMessageCallback({
      overrideDefaultBehavior: false,
      trackActions: true,
      inAppMessageShown: (message) => listener({ event: 'shown', message: ownMessage(message) }),
      inAppMessageClickAction: (message, button) => listener({ event: 'click', message: ownMessage(message), button }),
      inAppMessageCloseAction: (message, button, interaction) =>
        listener({ event: 'close', message: ownMessage(message), button, interaction }),
      inAppMessageError: (message) => listener({ event: 'error', message: ownMessage(message) }),
    }),
  ContentBlockPlaceholder,
};
