import type { ConsentService } from './consentStatuses';
import { usePrivacyStore } from './privacyStore';

/** Whether the member allows a service. Nobody has allowed anything before they were asked. */
export const getConsentStatus = (service: ConsentService) => usePrivacyStore.getState().consentStatuses[service];

/** Tells each change of mind about a service. */
export const onConsentChange = (service: ConsentService, listener: (isAllowed: boolean) => void) =>
  usePrivacyStore.subscribe(({ consentStatuses }) => consentStatuses[service], listener);
