export type { ApiCredentials, Credentials } from '@/platform/identity-provider';
export {
  authorize,
  cancelWebAuth,
  clearApiCredentials,
  clearCredentials,
  clearSession,
  getApiCredentials,
  getCredentials,
  replaceRefusedToken,
} from './credentials';
export { isAuth0BaseError, isAuth0CredentialsManagerError, isUnTypedNetworkError } from './credentialsErrors';
export { storageByMemberId } from './storageByMemberId';
export { getAccessTokenClaims, getIdTokenProfileClaims } from './tokenClaims';
export { initialise as initialiseCredentials } from './renewal';
export { useAuth0IsReady } from './useAuth0IsReady';
export { useAuth0Store } from './useAuth0Store';
export { isSignedIn, useIsSignedIn } from './useIsSignedIn';
