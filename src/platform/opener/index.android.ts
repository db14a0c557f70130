import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { WEB_DOMAIN } from '@/config';

import type { Opener } from './types';

/** The system hands links to our own site back to this app, with the member's token in them. */
const comesBack = (address: string) => {
  const { protocol, hostname } = URL.canParse(address) ? new URL(address) : { protocol: '', hostname: '' };
  return /^https?:$/.test(protocol) && `.${hostname}`.endsWith(`.${WEB_DOMAIN}`);
};

async function openBrowser(address: string) {
  const { preferredBrowserPackage, defaultBrowserPackage, browserPackages } =
    await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = preferredBrowserPackage ?? defaultBrowserPackage ?? browserPackages[0];
  if (!browserPackage) throw new Error('There is no browser');
  await openBrowserAsync(address, { browserPackage });
}

export const opener: Opener = {
  open: (address) => (comesBack(address) ? openBrowser(address) : Linking.openURL(address)),
  openInAppBrowser: openBrowser,
  openSettings: () => Linking.openSettings(),
};
