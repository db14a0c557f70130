import type Auth0 from 'react-native-auth0';

import { REQUEST_LIMIT_MS, auth0ClientId, auth0Domain, localService, readableVersion } from '@/config';
import { needNativePart } from '@/platform/native-part';

import { AuthError, CredentialsManagerError } from './errors';
import type { IdentityProvider } from './types';

export * from './errors';
export type * from './types';

const SETTINGS = {
  domain: auth0Domain ?? new URL(localService('id')).hostname,
  clientId: auth0ClientId,
  timeout: REQUEST_LIMIT_MS.identityProvider,
  headers: { 'X-App-Version': readableVersion, 'X-App-Platform': 'android' },
  useDPoP: false,
};

let client: Auth0 | undefined;

/** Calls the SDK, whose failures come in our words. */
async function ask<Result>(call: (client: Auth0) => Promise<Result>): Promise<Result> {
  needNativePart('A0Auth0');
  const sdk = await import('react-native-auth0');
  client ??= new sdk.default(SETTINGS);
  try {
    return await call(client);
  } catch (error) {
    if (error instanceof sdk.CredentialsManagerError) {
      throw new CredentialsManagerError(error.message, error.type, error.code);
    }
    if (error instanceof sdk.WebAuthError) throw new AuthError(error.message, error.code, error.type);
    throw error;
  }
}

/** The provider's own package, which a phone has. */
export const sdkProvider: IdentityProvider = {
  authorize: (parameters, options) => ask(({ webAuth }) => webAuth.authorize(parameters, options)),
  clearSession: () => ask(({ webAuth }) => webAuth.clearSession()),
  cancelWebAuth: () => ask(({ webAuth }) => webAuth.cancelWebAuth()),
  getCredentials: ({ scope, minTtl, parameters, forceRefresh }) =>
    ask(({ credentialsManager }) => credentialsManager.getCredentials(scope, minTtl, parameters, forceRefresh)),
  saveCredentials: (credentials) => ask(({ credentialsManager }) => credentialsManager.saveCredentials(credentials)),
  clearCredentials: () => ask(({ credentialsManager }) => credentialsManager.clearCredentials()),
  hasValidCredentials: (minTtl) => ask(({ credentialsManager }) => credentialsManager.hasValidCredentials(minTtl)),
  getApiCredentials: ({ audience, scope, minTtl, parameters }) =>
    ask(({ credentialsManager }) => credentialsManager.getApiCredentials(audience, scope, minTtl, parameters)),
  clearApiCredentials: ({ audience, scope }) =>
    ask(({ credentialsManager }) => credentialsManager.clearApiCredentials(audience, scope)),
};

// eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would take it into each release
const localProvider = () => (require('./phoneSignIn') as typeof import('./phoneSignIn')).localProvider;

/** A development build that names no provider signs in at the local one. */
export const identityProvider = __DEV__ && !auth0Domain ? localProvider() : sdkProvider;
