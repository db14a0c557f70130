export type { ApiCredentials, Credentials } from '@/platform/identity-provider';
export {
  authorize,
  cancelWebAuth,
  clearApiCredentials,
  clearCredentials,
  clearSession,
  getApiCredentials,
  getCredentials,
  hasValidCredentials,
} from './credentials';
export { isAuth0BaseError, isAuth0CredentialsManagerError, isUnTypedNetworkError } from './credentialsErrors';
export { type IdTokenProfileClaims, getAccessTokenClaims, getIdTokenProfileClaims } from './tokenClaims';
export { useAuth0IsReady } from './useAuth0IsReady';
export { type Auth0StoreState, useAuth0Store } from './useAuth0Store';
