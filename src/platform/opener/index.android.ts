import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import type { Opener } from './types';

export const opener: Opener = {
  open: (address) => Linking.openURL(address),
  openInAppBrowser: async (address) => void (await openBrowserAsync(address)),
  openSettings: () => Linking.openSettings(),
};
