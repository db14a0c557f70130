import { Sentry } from '@/logging';
import { googleAnalytics } from '@/platform/google-analytics';

import type { ConsentService } from './consent/consentStatuses';
import { getConsentStatus, onConsentChange } from './consent/serviceConsent';
import { Exponea } from './marketing/exponea';
import { segment } from './pipeline/segment';
import { uriSafeBase64Encode } from './pipeline/uriSafeBase64Encode';
import { quietly } from './quietly';
import { appsFlyer } from './sessions/appsFlyer';
import { uxCam } from './sessions/uxCam';

/** Who uses the app; empty while nobody knows. */
let webSafeId = '';

/** Each takes the empty text for nobody. */
const identifyAt = {
  appsFlyer: appsFlyer.setCustomerUserId,
  uxCam: uxCam.setUserIdentity,
  // Analytics events tell it who a member is, but not that they have gone.
  googleAnalyticsForFirebase: (id) => id || googleAnalytics.setUser(undefined, {}),
} satisfies Partial<Record<ConsentService, (id: string) => unknown>>;

const services = Object.keys(identifyAt) as (keyof typeof identifyAt)[];

function identifyAtAllowed() {
  for (const service of services) {
    if (getConsentStatus(service)) void quietly(service, () => identifyAt[service](webSafeId));
  }
}

/** From the start-up on, outside services know who uses the app for as long as the member allows them to. */
export function followConsent() {
  for (const service of services) {
    onConsentChange(service, (isAllowed) => {
      void quietly(service, () => identifyAt[service](isAllowed ? webSafeId : ''));
    });
  }
  // Google's package also collects by itself.
  onConsentChange('googleAnalyticsForFirebase', (isAllowed) => {
    void quietly('googleAnalyticsForFirebase', () => googleAnalytics.setEnabled(isAllowed));
  });
}

/** Takes the identifier of a member, or that of a visitor. */
export function identifyToServices(id: string) {
  webSafeId = uriSafeBase64Encode(id);
  Sentry.setUser(webSafeId);
  void Exponea.identifyCustomer(id);
  identifyAtAllowed();
}

/** The member has gone: whoever uses the app next is somebody else. */
export function forgetAtServices() {
  webSafeId = '';
  Sentry.setUser();
  void Exponea.forgetCustomer();
  void segment.reset();
  identifyAtAllowed();
}
