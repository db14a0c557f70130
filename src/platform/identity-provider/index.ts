import { auth0ClientId } from '@/config';
import { protectedStore } from '@/platform/protected-store';

import { AuthError, CredentialsManagerError } from './errors';
import { askInWindow, closeSignInWindow } from './signInWindow';
import { LONGEST_WAIT_MS, PROVIDER, requestTokens } from './tokenEndpoint';
import type { ApiCredentials, ApiCredentialsKey, Credentials, IdentityProvider, SignInParameters } from './types';

export { AuthError, CredentialsManagerError };
export type * from './types';

const MEMBER = 'identity-provider/member';
const apiName = ({ audience, scope }: ApiCredentialsKey) => `identity-provider/${audience} ${scope}`;

const kept = <Kept>(name: string) => JSON.parse(protectedStore.get(name) ?? 'null') as Kept | null;
const keep = (name: string, credentials: ApiCredentials) => protectedStore.set(name, JSON.stringify(credentials));

const lasts = ({ expiresAt }: ApiCredentials, minTtl: number) => expiresAt - Date.now() / 1000 > minTtl;

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replace(/\+/g, '-')
    .replace(/\//g, '_')
    .replace(/=+$/, '');

const randomText = () => base64Url(crypto.getRandomValues(new Uint8Array(32)));

async function signIn({ audience = '', scope = '', additionalParameters }: SignInParameters) {
  const verifier = randomText();
  const state = randomText();
  const redirectUri = `${window.location.origin}/signed-in.html`;
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(verifier));
  const request = new URLSearchParams({
    ...additionalParameters,
    audience,
    scope,
    state,
    response_type: 'code',
    client_id: auth0ClientId,
    redirect_uri: redirectUri,
    code_challenge: base64Url(new Uint8Array(digest)),
    code_challenge_method: 'S256',
  });
  const answer = await askInWindow(`${PROVIDER}/authorize?${request}`);

  const error = answer.get('error');
  if (error) throw new AuthError(answer.get('error_description') ?? error, error, error.toUpperCase());
  if (answer.get('state') !== state) {
    throw new AuthError('The answer belongs to another sign-in', 'state_mismatch', 'INVALID_STATE');
  }
  return requestTokens({
    grant_type: 'authorization_code',
    code: answer.get('code') ?? '',
    code_verifier: verifier,
    redirect_uri: redirectUri,
  });
}

function renewalFailure({ code, message }: AuthError) {
  if (code === 'a0.network_error') return new CredentialsManagerError(message, 'NO_NETWORK', code);
  return new CredentialsManagerError(message, code === 'invalid_grant' ? 'RENEW_FAILED' : 'API_ERROR', code);
}

async function renew({ refreshToken }: Credentials, minTtl: number, form: Record<string, string>) {
  if (!refreshToken) throw new CredentialsManagerError('There is no refresh token', 'NO_REFRESH_TOKEN');
  const request = { ...form, grant_type: 'refresh_token', refresh_token: refreshToken };
  const credentials = await requestTokens(request).catch((error: AuthError) => {
    throw renewalFailure(error);
  });
  if (lasts(credentials, minTtl)) return { ...credentials, refreshToken: credentials.refreshToken ?? refreshToken };
  throw new CredentialsManagerError(`Tokens last less than the wanted ${minTtl} s`, 'LARGE_MIN_TTL');
}

function keptMember() {
  const member = kept<Credentials>(MEMBER);
  if (!member) throw new CredentialsManagerError('No credentials were previously set', 'NO_CREDENTIALS');
  return member;
}

/** Does in a browser what the provider's SDK does on a phone. */
export const identityProvider: IdentityProvider = {
  authorize: signIn,
  async clearSession() {
    const query = new URLSearchParams({ client_id: auth0ClientId, returnTo: window.location.origin });
    try {
      // The provider leads back to the app's page, which is already open.
      await fetch(`${PROVIDER}/v2/logout?${query}`, {
        credentials: 'include',
        redirect: 'manual',
        signal: AbortSignal.timeout(LONGEST_WAIT_MS),
      });
    } catch {
      throw new AuthError('Network error', 'a0.network_error', 'NETWORK_ERROR');
    }
  },
  cancelWebAuth: async () => closeSignInWindow(),

  async getCredentials({ scope, minTtl, parameters, forceRefresh }) {
    const member = keptMember();
    if (!forceRefresh && lasts(member, minTtl)) return member;
    const renewed = await renew(member, minTtl, { ...parameters, scope });
    keep(MEMBER, renewed);
    return renewed;
  },
  saveCredentials: async (credentials) => keep(MEMBER, credentials),
  clearCredentials: async () => protectedStore.remove(MEMBER),
  async hasValidCredentials(minTtl) {
    const member = kept<Credentials>(MEMBER);
    return member !== null && (Boolean(member.refreshToken) || lasts(member, minTtl));
  },

  async getApiCredentials({ audience, scope, minTtl, parameters }) {
    const name = apiName({ audience, scope });
    const known = kept<ApiCredentials>(name);
    if (known && lasts(known, minTtl)) return known;
    const { accessToken, expiresAt } = await renew(keptMember(), minTtl, { ...parameters, audience, scope });
    keep(name, { accessToken, expiresAt });
    return { accessToken, expiresAt };
  },
  clearApiCredentials: async (key) => protectedStore.remove(apiName(key)),
};
