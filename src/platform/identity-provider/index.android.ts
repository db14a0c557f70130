import Auth0, {
  CredentialsManagerError as SdkCredentialsManagerError,
  WebAuthError as SdkWebAuthError,
} from 'react-native-auth0';

import { auth0ClientId, auth0Domain, readableVersion } from '@/config';

import { AuthError, CredentialsManagerError } from './errors';
import type { IdentityProvider } from './types';

export { AuthError, CredentialsManagerError };
export type * from './types';

const { webAuth, credentialsManager } = new Auth0({
  domain: auth0Domain ?? '',
  clientId: auth0ClientId,
  timeout: 3000,
  headers: { 'X-App-Version': readableVersion, 'X-App-Platform': 'android' },
  useDPoP: false,
});

async function inOurWords<Result>(call: Promise<Result>): Promise<Result> {
  try {
    return await call;
  } catch (error) {
    if (error instanceof SdkCredentialsManagerError) {
      throw new CredentialsManagerError(error.message, error.type, error.code);
    }
    if (error instanceof SdkWebAuthError) throw new AuthError(error.message, error.code, error.type);
    throw error;
  }
}

export const identityProvider: IdentityProvider = {
  authorize: (parameters, options) => inOurWords(webAuth.authorize(parameters, options)),
  clearSession: () => inOurWords(webAuth.clearSession()),
  cancelWebAuth: () => inOurWords(webAuth.cancelWebAuth()),
  getCredentials: ({ scope, minTtl, parameters, forceRefresh }) =>
    inOurWords(credentialsManager.getCredentials(scope, minTtl, parameters, forceRefresh)),
  saveCredentials: (credentials) => inOurWords(credentialsManager.saveCredentials(credentials)),
  clearCredentials: () => inOurWords(credentialsManager.clearCredentials()),
  hasValidCredentials: (minTtl) => inOurWords(credentialsManager.hasValidCredentials(minTtl)),
  getApiCredentials: ({ audience, scope, minTtl, parameters }) =>
    inOurWords(credentialsManager.getApiCredentials(audience, scope, minTtl, parameters)),
  clearApiCredentials: ({ audience, scope }) => inOurWords(credentialsManager.clearApiCredentials(audience, scope)),
};
