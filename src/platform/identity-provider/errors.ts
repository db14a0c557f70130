/** The provider, or the way to its pages, refused something. */
export class AuthError extends Error {
  constructor(
    message: string,
    /** The provider's own word for it, such as "access_denied". */
    readonly code: string,
    /** The same on every platform, such as "USER_CANCELLED" or "TRANSACTION_ACTIVE_ALREADY". */
    readonly type: string,
  ) {
    super(message);
    this.name = 'AuthError';
  }
}

/** Credentials couldn't be read, renewed, saved or cleared. `type` says why, such as "NO_CREDENTIALS". */
export class CredentialsManagerError extends AuthError {
  constructor(message: string, type: string, code = type) {
    super(message, code, type);
    this.name = 'CredentialsManagerError';
  }
}
