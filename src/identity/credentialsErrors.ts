import { formerClientIds } from '@/config';
import { AuthError, CredentialsManagerError } from '@/platform/identity-provider';

const messageHolds = (error: unknown, texts: string[]) =>
  error instanceof Error && texts.some((text) => error.message.toLowerCase().includes(text.toLowerCase()));

export const isAuth0CredentialsManagerError = (error: unknown) => error instanceof CredentialsManagerError;

/** True for errors of the credentials manager as well. */
export const isAuth0BaseError = (error: unknown) => error instanceof AuthError;

/** A web page in place of an answer comes from a hotspot that wants a sign-in of its own. */
export const isUnTypedNetworkError = (error: unknown) => messageHolds(error, ['NSURLErrorDomain', '<!DOCTYPE HTML']);

export const isUnTypedRenewError = (error: unknown) =>
  messageHolds(error, ['invalid refresh token', 'trying to use the Refresh Token to renew the Credentials']);

export const isBadClientIdError = (error: unknown) => messageHolds(error, formerClientIds);

const REJECTIONS = ['NO_REFRESH_TOKEN', 'INVALID_CREDENTIALS', 'RENEW_FAILED'];

/** What a failed read of the credentials means for the member. */
export function readFailure(error: unknown): 'nobody signed in' | 'offline' | 'rejected' | 'unexpected' {
  if (!isAuth0CredentialsManagerError(error)) return 'unexpected';
  if (error.type === 'NO_CREDENTIALS') return 'nobody signed in';
  if (error.type === 'NO_NETWORK' || isUnTypedNetworkError(error)) return 'offline';
  if (REJECTIONS.includes(error.type) || isUnTypedRenewError(error)) return 'rejected';
  return 'unexpected';
}
