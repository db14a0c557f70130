import { needNativePart } from '@/platform/native-part';

import type { GoogleAnalytics } from './types';

async function sdk() {
  needNativePart('NativeRNFBTurboApp');
  return import('@react-native-firebase/analytics');
}

/** What was told of somebody. Google keeps each until it hears something else, whoever comes next. */
const forgotten: Record<string, null> = {};

export const googleAnalytics: GoogleAnalytics = {
  async setEnabled(isEnabled) {
    const { getAnalytics, setAnalyticsCollectionEnabled } = await sdk();
    await setAnalyticsCollectionEnabled(getAnalytics(), isEnabled);
  },
  async logEvent(name, properties) {
    const { getAnalytics, logEvent } = await sdk();
    logEvent(getAnalytics(), name, properties);
  },
  async setUser(id, properties) {
    for (const name of Object.keys(properties)) forgotten[name] = null;
    const { getAnalytics, setUserId, setUserProperties } = await sdk();
    await setUserId(getAnalytics(), id ?? null);
    await setUserProperties(getAnalytics(), { ...forgotten, ...properties });
  },
};
