import { HttpLoggingLevel, PushTokenTrackingFrequency } from 'react-native-exponea-sdk/lib/Configuration';
import { type InAppMessage, LogLevel } from 'react-native-exponea-sdk/lib/ExponeaType';
import type { InAppMessageCallback } from 'react-native-exponea-sdk/lib/InAppMessageCallback';
import type { JsonObject } from 'react-native-exponea-sdk/lib/Json';

import { needNativePart } from '@/platform/native-part';
import { push } from '@/platform/push';

import { contentBlockEvent } from './contentBlockEvent';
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
    pushChannelName: 'Quorvex', // in the phone's settings, where the package would name its maker
  },
});

async function sdk() {
  needNativePart('Exponea');
  return (await import('react-native-exponea-sdk')).default;
}

/** For listeners, which the package takes without a word. */
const quietly = (call: Promise<void>) => void call.catch(() => {});

/** Android tells the phone's address once, and the platform forgets it whenever it's stopped. */
async function tellPushToken() {
  try {
    await (await sdk()).trackPushToken(await push.getToken());
  } catch {
    // A phone without a push service.
  }
}

const ownMessage = (message?: InAppMessage) =>
  message && { id: message.id, type: message.message_type, variantId: message.variant_id };

export const marketing: Marketing = {
  setLogLevel: async (level) => (await sdk()).setLogLevel(LogLevel[level]),
  isConfigured: async () => (await sdk()).isConfigured(),
  async configure(settings) {
    await (await sdk()).configure(configuration(settings));
    void tellPushToken();
  },
  stop: async () => (await sdk()).stopIntegration(),
  identifyCustomer: async (ids, properties) => (await sdk()).identifyCustomer(ids, properties as JsonObject),
  anonymize: async () => (await sdk()).anonymize(),
  trackEvent: async (name, properties) => (await sdk()).trackEvent(name, properties as JsonObject),
  async trackContentBlock(event) {
    const properties = contentBlockEvent(event);
    if (properties) await marketing.trackEvent('banner', properties);
  },
  requestPushAuthorization: async () => (await sdk()).requestPushAuthorization(),
  onPushOpened(listener) {
    quietly(sdk().then((Exponea) => Exponea.setPushOpenedListener(listener)));
    return () => quietly(sdk().then((Exponea) => Exponea.removePushOpenedListener()));
  },
  onInAppMessage(listener) {
    const callback: InAppMessageCallback = {
      overrideDefaultBehavior: false,
      trackActions: true,
      inAppMessageShown: (message) => listener({ event: 'shown', message: ownMessage(message) }),
      inAppMessageClickAction: (message, button) => listener({ event: 'click', message: ownMessage(message), button }),
      inAppMessageCloseAction: (message, button, interaction) =>
        listener({ event: 'close', message: ownMessage(message), button, interaction }),
      inAppMessageError: (message) => listener({ event: 'error', message: ownMessage(message) }),
    };
    quietly(sdk().then((Exponea) => Exponea.setInAppMessageCallback(callback)));
  },
  ContentBlockPlaceholder,
};
