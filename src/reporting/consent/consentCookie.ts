import { WEB_BASE_URL, WEB_DOMAIN } from '@/config';
import { cookieManager } from '@/network';

import type { ConsentStatuses } from './consentStatuses';

const COOKIE_CONSENT_KEY = 'QX.CookiePreferences';
const COOKIE_CONSENT_FUNCTIONAL = 'Functional';
const COOKIE_CONSENT_PERFORMANCE = 'Performance';
const COOKIE_CONSENT_TARGETING = 'Targeting';

/** The web pages know three categories, which stand for all services together. */
export const formatQXCookiePreferences = (statuses: ConsentStatuses) =>
  JSON.stringify({
    acceptedCategories: Object.values(statuses).every(Boolean)
      ? [COOKIE_CONSENT_FUNCTIONAL, COOKIE_CONSENT_PERFORMANCE, COOKIE_CONSENT_TARGETING]
      : [],
  });

function inAYear() {
  const date = new Date();
  date.setFullYear(date.getFullYear() + 1);
  return date.toISOString();
}

/** Tells our web pages, which open inside the app, what the member has decided here. */
export function writeWebViewConsentCookie(statuses: ConsentStatuses) {
  cookieManager
    .set(WEB_BASE_URL, {
      name: COOKIE_CONSENT_KEY,
      value: encodeURIComponent(formatQXCookiePreferences(statuses)),
      domain: `.${WEB_DOMAIN}`,
      path: '/',
      expires: inAYear(),
      secure: true,
      httpOnly: false,
    })
    .catch(() => {}); // the pages then ask the member themselves
}
