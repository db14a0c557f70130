import { needNativePart } from '@/platform/native-part';

import type { CookieStore } from './types';

export type * from './types';

async function sdk() {
  needNativePart('CookieManager');
  return import('@preeternal/react-native-cookie-manager');
}

const NO_LONGER = 'Path=/; Max-Age=0';

/** "a.b.c" can have cookies of "a.b.c", "b.c" and "c". */
const domainsOf = (host: string) => host.split('.').map((_, index, labels) => labels.slice(index).join('.'));

/** For old system web views, which don't tell a cookie's domain: removes it from each that it may have. */
async function removeBlindly(url: string, name: string) {
  const { default: CookieManager } = await sdk();
  await CookieManager.setFromResponse(url, `${name}=; ${NO_LONGER}`);
  for (const domain of domainsOf(new URL(url).hostname)) {
    await CookieManager.setFromResponse(url, `${name}=; Domain=${domain}; ${NO_LONGER}`);
  }
}

export const cookieStore: CookieStore = {
  get: async (url) => (await sdk()).default.get(url),
  set: async (url, cookie) => void (await (await sdk()).default.set(url, cookie)),
  async remove(url, name) {
    const { default: CookieManager, isCookieManagerError } = await sdk();
    try {
      await CookieManager.clearByName(url, name);
    } catch (error) {
      if (!isCookieManagerError(error) || error.code !== 'not_supported') throw error;
      await removeBlindly(url, name);
    }
  },
  clear: async () => void (await (await sdk()).default.clearAll()),
};
