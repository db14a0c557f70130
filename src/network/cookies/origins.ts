import { AD_SERVER_DOMAIN, SECOND_DOMAIN, WEB_DOMAIN } from '@/config';

const originOf = (domain: string) => `https://${domain}`;

/** Sites whose cookies the app looks at. */
export const WEB_ORIGIN = originOf(WEB_DOMAIN);
export const SECOND_ORIGIN = originOf(SECOND_DOMAIN);
export const AD_SERVER_ORIGIN = originOf(AD_SERVER_DOMAIN);

/** The cookie domain of a site, which takes in its subdomains. */
export const domainOf = (url: string) => `.${new URL(url).hostname}`;
