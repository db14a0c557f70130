import { WEB_BASE_URL, WEB_DOMAIN } from '@/config';

import { appScheme } from './appScheme';

const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

// Beside the local services the web site has a port, and its links must count there too.
const { port } = new URL(WEB_BASE_URL);
const OWN_ADDRESS = new RegExp(
  `^(?:https?://)?(?:[a-z\\d-]+\\.)*${literally(WEB_DOMAIN)}${port && `(?::${port})?`}(?:/.*)?$`,
  'is',
);

const isValidMyQuorvexUrl = (address: string) => OWN_ADDRESS.test(address);

/** Tells whether the app's link handling takes an incoming address on. */
export const isDeepLink = (address: string | null | undefined) =>
  !!address && (address.startsWith('/') || address.startsWith(appScheme) || isValidMyQuorvexUrl(address));
