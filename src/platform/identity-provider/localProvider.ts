import { REQUEST_LIMIT_MS, auth0ClientId } from '@/config';
import { protectedStore } from '@/platform/protected-store';

import { AuthError, CredentialsManagerError } from './errors';
import { PROVIDER, requestTokens } from './tokenEndpoint';
import type { ApiCredentials, ApiCredentialsKey, Credentials, IdentityProvider, SignInParameters } from './types';

/** What signing in needs of the device. */
export interface SignInDevice {
  /** Where the provider's page leads back to. */
  callbackAddress(): string;
  /** Opens the page and gives the query with which it comes back. Fails with an `AuthError`. */
  ask(address: string): Promise<URLSearchParams>;
  /** Gives up a page that is still open. */
  close(): void;
  randomBytes(count: number): Uint8Array;
  sha256(bytes: Uint8Array<ArrayBuffer>): Promise<ArrayBuffer>;
}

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

async function signIn(device: SignInDevice, { audience = '', scope = '', additionalParameters }: SignInParameters) {
  const verifier = base64Url(device.randomBytes(32));
  const state = base64Url(device.randomBytes(32));
  const redirectUri = device.callbackAddress();
  const digest = await device.sha256(new TextEncoder().encode(verifier));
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
  const answer = await device.ask(`${PROVIDER}/authorize?${request}`);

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

/** Does over plain HTTP what the provider's SDK does, which works with the real provider only. */
export const createLocalProvider = (device: SignInDevice): IdentityProvider => ({
  authorize: (parameters) => signIn(device, parameters),
  async clearSession() {
    const query = new URLSearchParams({ client_id: auth0ClientId, returnTo: device.callbackAddress() });
    try {
      // The provider leads back to the app's page, which is already open.
      await fetch(`${PROVIDER}/v2/logout?${query}`, {
        credentials: 'include',
        redirect: 'manual',
        signal: AbortSignal.timeout(REQUEST_LIMIT_MS.identityProvider),
      });
    } catch {
      throw new AuthError('Network error', 'a0.network_error', 'NETWORK_ERROR');
    }
  },
  cancelWebAuth: async () => device.close(),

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
});
