import { WEB_BASE_URL } from '@/config';

import { isOwnHost } from './ownPages';

/** A link without a scheme (`//host/…`) leads to the web. Throws when the link is no absolute address. */
export function parseOutsideLink(link: string) {
  const address = link.startsWith('//') ? `https:${link}` : link;
  if (!URL.canParse(address)) throw new Error('Unable to parse URL');
  return new URL(address);
}

/**
 * Whether an address may get the member's access token. It must not travel unencrypted, nor to whichever app owns
 * another scheme, so only our `https:` pages count, and the very origin of the web site, which is plain on a
 * developer's machine.
 */
export const mayGetToken = (address: URL) =>
  address.origin === new URL(WEB_BASE_URL).origin || (address.protocol === 'https:' && isOwnHost(address));

/** Lets the web site sign the member in: our pages get the access token. */
export function appendAuthToUrl(link: string, accessToken: string | null) {
  const address = parseOutsideLink(link);
  if (mayGetToken(address)) address.searchParams.set('auth', accessToken ?? '');
  return address.href;
}
