import CookieManager, { isCookieManagerError } from '@preeternal/react-native-cookie-manager';

import type { CookieStore } from './types';

export type * from './types';

const NO_LONGER = 'Path=/; Max-Age=0';

/** "a.b.c" can have cookies of "a.b.c", "b.c" and "c". */
const domainsOf = (host: string) => host.split('.').map((_, index, labels) => labels.slice(index).join('.'));

/** For old system web views, which don't tell a cookie's domain: removes it from each that it may have. */
async function removeBlindly(url: string, name: string) {
  await CookieManager.setFromResponse(url, `${name}=; ${NO_LONGER}`);
  for (const domain of domainsOf(new URL(url).hostname)) {
    await CookieManager.setFromResponse(url, `${name}=; Domain=${domain}; ${NO_LONGER}`);
  }
}

export const cookieStore: CookieStore = {
  get: (url) => CookieManager.get(url),
  set: async (url, cookie) => void (await CookieManager.set(url, cookie)),
  async remove(url, name) {
    try {
      await CookieManager.clearByName(url, name);
    } catch (error) {
      if (!isCookieManagerError(error) || error.code !== 'not_supported') throw error;
      await removeBlindly(url, name);
    }
  },
  clear: async () => void (await CookieManager.clearAll()),
};
