/** A member's credentials, as the provider hands them out. */
export interface Credentials {
  accessToken: string;
  idToken: string;
  /** Seconds since 1970. */
  expiresAt: number;
  tokenType: string;
  refreshToken?: string;
  scope?: string;
}

/** An access token for one audience and scope. */
export interface ApiCredentials {
  accessToken: string;
  expiresAt: number;
}

export interface SignInParameters {
  audience?: string;
  scope?: string;
  /** Sent to the sign-in page in its address. */
  additionalParameters?: Record<string, string>;
}

export interface SignInOptions {
  /** True keeps the sign-in apart from the browser's own cookies. */
  ephemeralSession?: boolean;
}

export interface CredentialsRequest {
  scope: string;
  /** Seconds that the access token must still last; otherwise it's renewed. */
  minTtl: number;
  /** Sent along with a renewal. */
  parameters: Record<string, string>;
  forceRefresh: boolean;
}

export interface ApiCredentialsRequest {
  audience: string;
  scope: string;
  minTtl: number;
  parameters: Record<string, string>;
}

export type ApiCredentialsKey = Pick<ApiCredentialsRequest, 'audience' | 'scope'>;

/** The identity provider's hosted pages, and the place on the device where a member's credentials are kept. */
export interface IdentityProvider {
  /** Opens the hosted sign-in page. Fails with an `AuthError`, also when the member closes it. */
  authorize(parameters: SignInParameters, options: SignInOptions): Promise<Credentials | undefined>;
  /** Ends the provider's own session in the browser. Fails with an `AuthError`. */
  clearSession(): Promise<void>;
  /** Gives up a sign-in that is still open. */
  cancelWebAuth(): Promise<void>;

  // All of these fail with a `CredentialsManagerError`.
  /** Reads the kept credentials, renewed and saved again when they don't last long enough. */
  getCredentials(request: CredentialsRequest): Promise<Credentials>;
  saveCredentials(credentials: Credentials): Promise<void>;
  /** Leaves tokens for other audiences where they are. */
  clearCredentials(): Promise<void>;
  /** Credentials that can be renewed count as valid, however old they are. */
  hasValidCredentials(minTtl: number): Promise<boolean>;
  getApiCredentials(request: ApiCredentialsRequest): Promise<ApiCredentials>;
  clearApiCredentials(key: ApiCredentialsKey): Promise<void>;
}
