import type { Cookie, CookieStore } from './types';

const bare = (domain: string) => domain.replace(/^\./, '');

/** Keeps cookies as a system web view does, for unit tests. */
export function createMemoryCookies(): CookieStore {
  const cookies = new Map<string, Cookie>();

  const reaches = (url: string, { domain = '' }: Cookie) => `.${new URL(url).hostname}`.endsWith(`.${bare(domain)}`);
  const isOver = ({ expires }: Cookie) => expires !== undefined && Date.parse(expires) <= Date.now();

  return {
    get: async (url) =>
      Object.fromEntries(
        [...cookies.values()]
          .filter((cookie) => reaches(url, cookie) && !isOver(cookie))
          .map((cookie) => [cookie.name, { ...cookie }]),
      ),
    async set(url, cookie) {
      const { domain = new URL(url).hostname, path = '/' } = cookie;
      const key = `${bare(domain)} ${path} ${cookie.name}`;
      cookies.delete(key);
      cookies.set(key, { ...cookie, domain, path });
    },
    async remove(url, name) {
      for (const [key, cookie] of cookies) if (cookie.name === name && reaches(url, cookie)) cookies.delete(key);
    },
    clear: async () => cookies.clear(),
  };
}
