import { createInstance } from 'i18next';

import { HELP_EMAIL_ADDRESS, PARTNER_OFFERS_URL, PARTNER_STORE_URL } from '@/config';
import { FALLBACK_LOCALE, getLanguage } from './getLanguage';
import { localeResources } from './localeResources';
import type { Translate } from './translate';

/** Ready as soon as this module has loaded. The language stays until the app starts anew. */
export const library = createInstance();

void library.init({
  resources: localeResources,
  lng: getLanguage(),
  fallbackLng: FALLBACK_LOCALE,
  load: 'currentOnly',
  initAsync: false,
  // Keys are flat, and a service may send a plain sentence as one: "Code:123" has to come back whole.
  keySeparator: false,
  nsSeparator: false,
  interpolation: {
    prefix: '{',
    suffix: '}',
    escapeValue: false,
    defaultVariables: {
      partnerStore: PARTNER_STORE_URL,
      partnerOffers: PARTNER_OFFERS_URL,
      helpAddress: HELP_EMAIL_ADDRESS,
    },
  },
  showSupportNotice: false,
});

/** For code outside of components. */
export const i18n = library as unknown as Omit<typeof library, 't'> & { t: Translate };
