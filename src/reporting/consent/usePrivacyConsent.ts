import { useEffect, useState } from 'react';

import { initCheckAndCollectConsent } from './consentFlow';

/** Settles what may be reported as soon as the member is known. Completed also means: they have answered. */
export function usePrivacyConsent({ isUserReady = true } = {}) {
  const [hasConsentCompleted, setHasConsentCompleted] = useState(false);

  useEffect(() => {
    if (isUserReady) void initCheckAndCollectConsent().then(() => setHasConsentCompleted(true));
  }, [isUserReady]);

  return { hasConsentCompleted };
}
