import { WEB_BASE_URL, WEB_DOMAIN } from '@/config';

const isOwnHost = ({ hostname }: URL) => hostname === WEB_DOMAIN || hostname.endsWith(`.${WEB_DOMAIN}`);

/**
 * Lets the web site sign the member in: the maker's pages get the access token. It must not travel unencrypted, nor
 * to whichever app owns another scheme, so only `https:` counts, and the very origin of the web site, which is plain
 * on a developer's machine. Throws when the link is no absolute address.
 */
export function appendAuthToUrl(link: string, accessToken: string | null) {
  if (!URL.canParse(link)) throw new Error('Unable to parse URL');
  const address = new URL(link);
  const isWebSite = address.origin === new URL(WEB_BASE_URL).origin;
  if (isWebSite || (address.protocol === 'https:' && isOwnHost(address))) address.searchParams.set('auth', accessToken ?? '');
  return address.href;
}
