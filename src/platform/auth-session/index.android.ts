import { WebBrowserResultType, openAuthSessionAsync } from 'expo-web-browser';

import type { AuthSession } from './types';

export type * from './types';

export const authSession: AuthSession = {
  callbackAddress: (link) => link,
  async open(address, callback) {
    const result = await openAuthSessionAsync(address, callback, { createTask: false });
    if (result.type === 'success') return { type: 'success', address: result.url };
    const wasClosed = result.type === WebBrowserResultType.CANCEL || result.type === WebBrowserResultType.DISMISS;
    return { type: wasClosed ? 'closed' : 'failed' };
  },
};
