import { CryptoDigestAlgorithm, digest, getRandomValues } from 'expo-crypto';

import { applicationId } from '@/config';
import { authSession } from '@/platform/auth-session';

import { AuthError } from './errors';
import { createLocalProvider } from './localProvider';

const callback = `${applicationId}://signed-in`;

async function ask(address: string) {
  const answer = await authSession.open(address, callback);
  switch (answer.type) {
    case 'success':
      return new URL(answer.address).searchParams;
    case 'closed':
      throw new AuthError('The browser was closed', 'a0.session.user_cancelled', 'USER_CANCELLED');
    case 'failed':
      throw new AuthError('No browser opened', 'a0.browser_not_available', 'BROWSER_NOT_AVAILABLE');
  }
}

/** The local provider's pages in the phone's browser. */
export const localProvider = createLocalProvider({
  callbackAddress: () => callback,
  ask,
  close: () => undefined, // whoever comes back to the app has given up
  randomBytes: (count) => getRandomValues(new Uint8Array(count)),
  sha256: (bytes) => digest(CryptoDigestAlgorithm.SHA256, bytes),
});
