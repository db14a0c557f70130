import Exponea from 'react-native-exponea-sdk';
import { HttpLoggingLevel, PushTokenTrackingFrequency } from 'react-native-exponea-sdk/lib/Configuration';
import { type InAppMessage, LogLevel } from 'react-native-exponea-sdk/lib/ExponeaType';
import type { JsonObject } from 'react-native-exponea-sdk/lib/Json';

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

const trackers = {
  shown: Exponea.trackInAppContentBlockShown,
  click: Exponea.trackInAppContentBlockClick,
  close: Exponea.trackInAppContentBlockClose,
  error: Exponea.trackInAppContentBlockError,
};

const ownMessage = (message?: InAppMessage) =>
  message && { id: message.id, type: message.message_type, variantId: message.variant_id };

export const marketing: Marketing = {
  setLogLevel: (level) => Exponea.setLogLevel(LogLevel[level]),
  isConfigured: () => Exponea.isConfigured(),
  configure: (settings) => Exponea.configure(configuration(settings)),
  identifyCustomer: (ids, properties) => Exponea.identifyCustomer(ids, properties as JsonObject),
  anonymize: () => Exponea.anonymize(),
  trackEvent: (name, properties) => Exponea.trackEvent(name, properties as JsonObject),
  trackContentBlock({ kind, placeholderId, contentBlock, ...details }) {
    // The types ask for texts only, but the phone's side reads records, and under these names.
    const payload = {
      placeholderId,
      inAppContentBlock: contentBlock,
      ...('action' in details && { inAppContentBlockAction: details.action }),
      ...('errorMessage' in details && { errorMessage: details.errorMessage }),
    };
    return trackers[kind](payload as unknown as Record<string, string>);
  },
  requestPushAuthorization: () => Exponea.requestPushAuthorization(),
  onPushOpened(listener) {
    Exponea.setPushOpenedListener(listener);
    return () => Exponea.removePushOpenedListener();
  },
  onInAppMessage: (listener) =>
    Exponea.setInAppMessageCallback({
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
