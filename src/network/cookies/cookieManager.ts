import type { Cookie, CookieMap } from '@/platform/cookies';

import { cookieStore } from './cookieStore';
import { AD_SERVER_ORIGIN, SECOND_ORIGIN, WEB_ORIGIN, domainOf } from './origins';
import { parseSetCookie } from './parseSetCookie';

/** An address and the name of one of its cookies. */
export type CookieTuple = readonly [url: string, name: string];

/** Keeps the cookie by which visitors are recognised when all others are cleared. */
export const QXTIDTuple: CookieTuple = [WEB_ORIGIN, 'QX.TID'];

const YEAR_MS = 365 * 86_400_000;

/** Systems that don't tell how long a cookie lasts would turn it into one that ends with the session. */
const withAttributes = (url: string, cookie: Cookie): Cookie =>
  cookie.path
    ? cookie
    : { ...cookie, domain: domainOf(url), path: '/', expires: new Date(Date.now() + YEAR_MS).toISOString() };

async function findCookie([url, name]: CookieTuple) {
  const cookie = (await cookieStore.get(url))[name];
  return cookie && { url, cookie: withAttributes(url, cookie) };
}

async function readStamped(url: string): Promise<CookieMap> {
  const cookies = await cookieStore.get(url).catch((): CookieMap => ({}));
  return Object.fromEntries(
    Object.entries(cookies).map(([name, cookie]) => [name, { ...cookie, domain: domainOf(url) }]),
  );
}

/** The app's one way to the cookies that it shares with its web pages. */
export const cookieManager = {
  get: (url: string) => cookieStore.get(url),

  async set(url: string, cookie: Cookie) {
    await cookieStore.set(url, cookie);
    return true;
  },

  /** Takes what an answer says in "Set-Cookie", and tells of each cookie once it's stored. */
  async setFromResponse(url: string, setCookie: string | string[], onStored?: (cookie: Cookie) => void) {
    for (const cookie of parseSetCookie(setCookie)) {
      await cookieStore.set(url, cookie);
      onStored?.(cookie);
    }
    return true;
  },

  async clearAll({ preserve = [] }: { preserve?: readonly CookieTuple[] } = {}) {
    const kept = [];
    for (const tuple of preserve) kept.push(await findCookie(tuple));
    await cookieStore.clear();
    for (const found of kept) if (found) await cookieStore.set(found.url, found.cookie);
    return true;
  },

  async clearByName(url: string, name: string) {
    await cookieStore.remove(url, name);
    return true;
  },

  /** Everything that the known sites have stored, for people who look into it. */
  async getAllStores() {
    const stores = await Promise.all([WEB_ORIGIN, SECOND_ORIGIN, AD_SERVER_ORIGIN].map(readStamped));
    return { nonWebkit: Object.assign({}, ...stores) as CookieMap, webkit: {} as CookieMap };
  },
};
