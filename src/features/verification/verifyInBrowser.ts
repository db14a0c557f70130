import { getIDFVerificationCallbackUrl, getIDFVerificationUrl, versionName } from '@/config';
import type { VerificationAction } from '@/links';
import { Logger } from '@/logging';
import { useAuthStore } from '@/member';
import { authSession } from '@/platform/auth-session';
import { usePrivacyStore } from '@/reporting';

import { readCallback } from './readCallback';
import type { VerificationResult } from './verificationTypes';

function verificationAddress(action: VerificationAction, redirectUri: string) {
  const { userRegion, userLocale } = useAuthStore.getState();
  return getIDFVerificationUrl({
    regionCode: userRegion,
    locale: userLocale,
    appCC: usePrivacyStore.getState().getAsQXCookiePreferencesString(),
    redirectUri,
    stub: action === 'app-exit' ? 'app-exit' : undefined,
    platform: 'Android',
    version: versionName,
  });
}

async function askInBrowser(action: VerificationAction): Promise<VerificationResult> {
  const callback = authSession.callbackAddress(getIDFVerificationCallbackUrl());
  const answer = await authSession.open(verificationAddress(action, callback), callback);
  switch (answer.type) {
    case 'success':
      return readCallback(answer.address);
    case 'closed':
      return { status: 'aborted' };
    case 'failed':
      return { status: 'error' };
  }
}

/** Lets the member prove their status on the pages in the system's browser. Never fails: the result says how it went. */
export async function verifyInBrowser(action: VerificationAction): Promise<VerificationResult> {
  try {
    return await askInBrowser(action);
  } catch (error) {
    Logger.error('IDFVerification', 'The browser did not open', error);
    return { status: 'error' };
  }
}
