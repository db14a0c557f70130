import { type Credentials, getIdTokenProfileClaims } from '@/identity';

const PAUSE_MS = 3000;

function isNewAccount(credentials: Credentials | undefined) {
  try {
    return getIdTokenProfileClaims(credentials?.idToken ?? '')?.authentication_action === 'register';
  } catch {
    return false;
  }
}

/** An account that the sign-in has just created isn't known to all services at once. */
export async function pauseForRegisterAction(credentials: Credentials | undefined) {
  if (isNewAccount(credentials)) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
}
