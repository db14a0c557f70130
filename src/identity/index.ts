export type { ApiCredentials, Credentials } from '@/platform/identity-provider';
export { authorize, cancelWebAuth, clearCredentials, clearSession, getApiCredentials } from './credentials';
export { isAuth0BaseError, isAuth0CredentialsManagerError, isUnTypedNetworkError } from './credentialsErrors';
export { getIdTokenProfileClaims } from './tokenClaims';
export { initialise as initialiseCredentials } from './renewal';
export { useAuth0IsReady } from './useAuth0IsReady';
export { useAuth0Store } from './useAuth0Store';
export { isSignedIn, useIsSignedIn } from './useIsSignedIn';
