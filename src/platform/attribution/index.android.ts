import appsFlyer from 'react-native-appsflyer';

import type { Attribution } from './types';

export type * from './types';

export const attribution: Attribution = {
  onDeepLink: (listener) => appsFlyer.onDeepLink(listener),
  onInstallConversionData: (listener) => appsFlyer.onInstallConversionData(listener),
  start: async ({ devKey, isTalkative }) => {
    await appsFlyer.initSdk({
      devKey,
      isDebug: isTalkative,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  disableAdvertisingIdentifier: (isDisabled) => appsFlyer.disableAdvertisingIdentifier(isDisabled),
  anonymizeUser: (isAnonymous) => appsFlyer.anonymizeUser(isAnonymous, () => {}),
  setCustomerUserId: (id) => appsFlyer.setCustomerUserId(id),
  logEvent: async (name, properties) => void (await appsFlyer.logEvent(name, properties)),
};
