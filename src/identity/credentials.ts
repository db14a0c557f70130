import { TOKEN_MIN_TTL_S, TOKEN_SCOPE } from '@/config';
import {
  type ApiCredentials,
  type ApiCredentialsKey,
  type Credentials,
  CredentialsManagerError,
  type SignInOptions,
  type SignInParameters,
  identityProvider,
} from '@/platform/identity-provider';

import { apiCredentialsKeys } from './apiCredentialsKeys';
import { isAuth0CredentialsManagerError, readFailure } from './credentialsErrors';
import { sharing } from './sharing';
import { endLoading, useAuth0Store } from './useAuth0Store';

type SetMember = (credentials: Credentials | null) => void;

const setMember: SetMember = (credentials) => useAuth0Store.getState().setStateFromCredentials(credentials);

let clearings = 0;
let lastTurn: Promise<unknown> = Promise.resolve();

/** Tries to clear each of them, whatever becomes of the others. */
async function forgetCredentials() {
  const outcomes = await Promise.allSettled([
    identityProvider.clearCredentials(),
    ...apiCredentialsKeys.list().map(identityProvider.clearApiCredentials),
  ]);
  const failed = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failed) throw failed.reason;
}

/**
 * Calls that may leave credentials on the device run one after the other. When the member signs out during such a call,
 * what it left is cleared again, and the `setMember` that it got does nothing any more.
 */
function inTurn<Result>(call: (setMember: SetMember) => Promise<Result>): Promise<Result> {
  const clearingsBefore = clearings;
  const isOvertaken = () => clearings !== clearingsBefore;
  const setMemberUnlessOvertaken: SetMember = (credentials) => {
    if (!isOvertaken()) setMember(credentials);
  };
  const turn = lastTurn
    .then(() => call(setMemberUnlessOvertaken))
    .finally(async () => {
      if (!isOvertaken()) return;
      await forgetCredentials();
      throw new CredentialsManagerError('The member has signed out meanwhile', 'NO_CREDENTIALS');
    });
  lastTurn = turn.catch(() => {});
  return turn;
}

async function settleFailedRead(error: unknown, setMember: SetMember) {
  switch (readFailure(error)) {
    case 'nobody signed in':
      return setMember(null);
    case 'offline':
      return endLoading();
    case 'rejected':
      setMember(null);
      // What can't be cleared now is refused again at the next start.
      return forgetCredentials().catch(() => {});
    case 'unexpected':
      // When even this can't be told, the member stays: a broken answer is no reason to sign anybody out.
      return (await hasValidCredentials().catch(() => true)) ? endLoading() : setMember(null);
  }
}

const read = (refusedToken?: string) =>
  inTurn(async (setMember) => {
    try {
      const credentials = await identityProvider.getCredentials({
        scope: TOKEN_SCOPE,
        minTtl: TOKEN_MIN_TTL_S,
        parameters: {},
        // Another call may have replaced it before this one had its turn.
        forceRefresh: refusedToken !== undefined && refusedToken === useAuth0Store.getState().accessToken,
      });
      if (credentials.idToken) setMember(credentials);
      return credentials;
    } catch (error) {
      await settleFailedRead(error, setMember);
      throw error;
    }
  });

const reading = sharing(() => read());

/** The member's credentials, renewed when they would end soon. */
export const getCredentials = reading.call;

const REPLACED_AT_MOST_EVERY_MS = 60_000;

let lastReplacedMs = -Infinity;

const replacing = sharing(async (refusedToken: string) => {
  // This clock isn't the one that members set.
  if (performance.now() - lastReplacedMs < REPLACED_AT_MOST_EVERY_MS) return;
  await read(refusedToken);
  lastReplacedMs = performance.now();
});

/**
 * Renews a token that the services refuse although it still looks good, as it does when the phone's clock was set back.
 * Tells whether there is another one now. A refusal that a new token didn't help against has other reasons.
 */
export async function replaceRefusedToken(refusedToken: string) {
  const isReplaced = () => useAuth0Store.getState().accessToken !== refusedToken;
  if (!isReplaced()) await replacing.call(refusedToken).catch(() => {});
  return isReplaced();
}

async function saveCredentials(credentials: Credentials) {
  try {
    await identityProvider.saveCredentials(credentials);
  } catch (error) {
    // A phone whose keys have become unreadable makes new ones at the first try, and saves at the second.
    if (!isAuth0CredentialsManagerError(error) || error.type !== 'CRYPTO_EXCEPTION') throw error;
    await identityProvider.saveCredentials(credentials);
  }
}

async function signIn(parameters: SignInParameters, options: SignInOptions) {
  const credentials = await identityProvider.authorize(parameters, options);
  if (credentials?.idToken) {
    await inTurn(async (setMember) => {
      await saveCredentials(credentials);
      setMember(credentials);
    });
  }
  return credentials;
}

const signingIn = sharing(signIn);

/** Signs in on the provider's page. */
export const authorize = signingIn.call;

export const isSigningIn = signingIn.isPending;

export const cancelWebAuth = () => identityProvider.cancelWebAuth();

export const hasValidCredentials = () => identityProvider.hasValidCredentials(0);

/**
 * Signs out on this device. The app has no token any more in any case; a failure means that the device may still keep
 * some, so that the member could be back after a restart.
 */
export async function clearCredentials() {
  clearings += 1;
  reading.letGo();
  replacing.letGo();
  setMember(null);
  const clearing = forgetCredentials();
  lastTurn = Promise.allSettled([lastTurn, clearing]);
  await clearing;
}

/** Signs out on the provider's pages, and in any case on this device, whose failure counts more. */
export async function clearSession() {
  const [atProvider] = await Promise.allSettled([identityProvider.clearSession()]);
  await clearCredentials();
  if (atProvider.status === 'rejected') throw atProvider.reason;
}

/** An access token for another audience or scope. */
export const getApiCredentials = ({ audience, scope }: ApiCredentialsKey): Promise<ApiCredentials> =>
  inTurn(() => {
    apiCredentialsKeys.add({ audience, scope });
    return identityProvider.getApiCredentials({ audience, scope, minTtl: TOKEN_MIN_TTL_S, parameters: {} });
  });

/** The next one who asks for such a token gets a new one. */
export const clearApiCredentials = ({ audience, scope }: ApiCredentialsKey) =>
  identityProvider.clearApiCredentials({ audience, scope });
