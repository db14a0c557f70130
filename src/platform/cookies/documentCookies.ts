import { WEB_DOMAIN } from '@/config';

import type { Cookie, CookieStore } from './types';

const isOurs = (url: string) => `.${new URL(url).hostname}`.endsWith(`.${WEB_DOMAIN}`);

const pageCookies = (): Cookie[] =>
  document.cookie
    .split('; ')
    .filter(Boolean)
    .map((pair) => {
      const end = pair.indexOf('=');
      return { name: pair.slice(0, end), value: pair.slice(end + 1) };
    });

function write({ name, value, expires, secure }: Cookie) {
  const attributes = [`domain=${WEB_DOMAIN}`, 'path=/'];
  if (expires) attributes.push(`expires=${new Date(expires).toUTCString()}`);
  if (secure) attributes.push('secure');
  document.cookie = [`${name}=${value}`, ...attributes].join('; ');
}

function expire(name: string) {
  document.cookie = `${name}=; path=/; max-age=0`;
  write({ name, value: '', expires: new Date(0).toISOString() });
}

/**
 * The browser's own cookies. A page sees those of the domain that it shares with the services, and none of others; it
 * writes them for the whole domain, so that the services get them too.
 */
export const documentCookies: CookieStore = {
  get: async (url) => (isOurs(url) ? Object.fromEntries(pageCookies().map((cookie) => [cookie.name, cookie])) : {}),
  async set(url, cookie) {
    if (isOurs(url)) write(cookie);
  },
  async remove(url, name) {
    if (isOurs(url)) expire(name);
  },
  clear: async () => pageCookies().forEach(({ name }) => expire(name)),
};
