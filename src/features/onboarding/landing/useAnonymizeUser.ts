import { useEffect } from 'react';

import { useIsSignedIn } from '@/identity';
import { Logger } from '@/logging';
import { useOnboardingStore } from '@/member';
import { Exponea } from '@/reporting';

async function anonymizeUser() {
  const { hasUnAuthenticatedUserBeenAnonymized, setHasUnAuthenticatedUserBeenAnonymized } =
    useOnboardingStore.getState();
  if (hasUnAuthenticatedUserBeenAnonymized) return;
  try {
    // Asked for before the platform runs: it would hear of this visitor first, and forget them, too.
    await Exponea.anonymizeCustomer();
    setHasUnAuthenticatedUserBeenAnonymized();
  } catch (error) {
    Logger.error('useAnonymizeUser', 'The marketing platform did not anonymise the customer', error);
  }
}

/** Has the marketing platform forget, once on each device, whoever used the app here before without signing in. */
export function useAnonymizeUser() {
  const isSignedIn = useIsSignedIn();
  useEffect(() => {
    if (!isSignedIn) void anonymizeUser();
  }, [isSignedIn]);
}
