import { record, standInState } from '@/platform/stand-in';

import type { Opener } from './types';

async function open(call: string, address: string) {
  record('opener', call, { address: address.replace(/([?&]auth=)[^&#]+/, '$1…') });
  const { device } = await standInState();
  if (device.opener === 'fails') throw new Error(`Could not open URL '${address}': No Activity found to handle Intent`);
  if (typeof window !== 'undefined') window.open?.(address, '_blank', 'noopener');
}

export const opener: Opener = {
  open: (address) => open('open', address),
  openInAppBrowser: (address) => open('openInAppBrowser', address),
  openSettings: async () => record('opener', 'openSettings'),
};
