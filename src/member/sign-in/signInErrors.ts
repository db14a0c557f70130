import { isAuth0BaseError, isAuth0CredentialsManagerError, isUnTypedNetworkError } from '@/identity';
import { Logger, Sentry } from '@/logging';

/** The step that failed, as reports name it. */
export type FailedStep =
  | 'cc' // clear credentials
  | 'cs' // clear session: the sign-out on the web
  | 'eacft' // exchange the authorisation code for a token: the sign-in
  | 'cwa' // cancel a web sign-in
  | 'lo'; // log out

const messageHolds = (error: unknown, ...texts: string[]) =>
  error instanceof Error && texts.some((text) => error.message.includes(text));

/** The member has closed the provider's page, or pressed "Cancel" on it, which it calls denied access. */
export const isAuth0UserCancelledError = (error: unknown) =>
  (isAuth0BaseError(error) && (error.type === 'USER_CANCELLED' || error.code === 'access_denied')) ||
  messageHolds(error, 'User cancelled the Auth', 'The user cancelled the Web Auth operation');

export const isAuth0ActiveTransactionError = (error: unknown) =>
  (isAuth0BaseError(error) && error.type === 'TRANSACTION_ACTIVE_ALREADY') ||
  messageHolds(error, 'there is an active transaction');

/** Says why a sign-in failed: "aborted", "active-transaction", or what the identity provider calls it. */
export function failureCode(error: unknown): string | undefined {
  if (isAuth0UserCancelledError(error)) return 'aborted';
  if (isAuth0ActiveTransactionError(error)) return 'active-transaction';
  if (isAuth0CredentialsManagerError(error)) return error.type || 'error';
  if (isAuth0BaseError(error)) return error.code || 'error';
  return undefined;
}

const isExpected = (error: unknown) =>
  isAuth0CredentialsManagerError(error) &&
  (['NO_CREDENTIALS', 'NO_NETWORK'].includes(error.type) ||
    isUnTypedNetworkError(error) ||
    isAuth0UserCancelledError(error));

export function reportError(error: unknown, lastMethod: FailedStep) {
  if (!error || isExpected(error)) return;
  const details = isAuth0CredentialsManagerError(error)
    ? { type: error.type, wasRetried: error.type === 'CRYPTO_EXCEPTION' }
    : {};
  Sentry.captureException(error, { tags: { library: 'useAuth' }, extra: { ...details, lastMethod } });
  Logger.warn('auth0', lastMethod, error);
}
