import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { ALLOWED_MRRT_VALUES, REQUEST_LIMIT_MS } from '@/config';
import { getCredentials, useAuth0Store } from '@/identity';

import { withTimeLimit } from '../withTimeLimit';
import { getApiCredentialsResolver } from './apiCredentialsResolver';
import { USE_AUTH } from './memberHeader';
import { UNSTORED } from './unstored';

const MRRT_SCOPE = 'X-PRIVATE-MRRT-SCOPE';
const MRRT_AUDIENCE = 'X-PRIVATE-MRRT-AUDIENCE';

/** A weak line often cuts off the first try. After a silence, another would only keep the member's next press waiting. */
function renew() {
  const startedAt = Date.now();
  const isSoon = () => Date.now() - startedAt < REQUEST_LIMIT_MS.accessToken / 2;
  const renewal = getCredentials().catch((error: unknown) => (isSoon() ? getCredentials() : Promise.reject(error)));
  return withTimeLimit(renewal, REQUEST_LIMIT_MS.accessToken);
}

/** Which token a request wants. */
interface TokenWish {
  /** Subject of the member for whom the request was made. */
  subject: string;
  scope?: string;
  audience?: string;
}

/** It keeps its wish, so that it can be repeated with another token. */
export interface TokenRequest extends InternalAxiosRequestConfig {
  tokenWish?: TokenWish;
}

/** A marker counts even when it's empty. */
function takeHeader({ headers }: InternalAxiosRequestConfig, name: string) {
  const value = headers.has(name) ? String(headers.get(name) ?? '') : undefined;
  headers.delete(name);
  return value;
}

function takeWish(request: InternalAxiosRequestConfig): TokenWish | undefined {
  const subject = takeHeader(request, USE_AUTH);
  const scope = takeHeader(request, MRRT_SCOPE);
  const audience = takeHeader(request, MRRT_AUDIENCE);
  return subject === undefined || subject === 'fallback' ? undefined : { subject, scope, audience };
}

function refuse(request: InternalAxiosRequestConfig, code: string, reason: string): never {
  throw new AxiosError(`AccessTokenInterceptor: ${reason}`, code, request);
}

function hasExpired() {
  const { exp } = useAuth0Store.getState();
  return exp !== null && exp < Date.now() / 1000;
}

function memberToken(subject: string, request: InternalAxiosRequestConfig) {
  const { accessToken, sub } = useAuth0Store.getState();
  if (!accessToken) refuse(request, 'AO_TKN', 'No access token present for authz request');
  if (!subject || subject !== sub) refuse(request, 'AO_DFT', 'Auth0 state drift');
  return accessToken;
}

/** The member's token; one that has expired is renewed first, as after hours in a pocket. */
async function freshMemberToken(subject: string, request: InternalAxiosRequestConfig) {
  const token = memberToken(subject, request);
  if (!hasExpired()) return token;
  await renew().catch(() => {});
  const newToken = memberToken(subject, request); // somebody else may have signed in meanwhile
  if (hasExpired()) refuse(request, 'AO_EXP', 'Access token expired');
  return newToken;
}

/**
 * Gives a request the member's token when its markers ask for it. `memberHeader` names the member for whom it was
 * made: when somebody else is signed in by now, it fails instead of acting in their name. No marker leaves the app.
 */
export async function accessTokenInterceptor(request: TokenRequest) {
  request.tokenWish = takeWish(request) ?? request.tokenWish;
  if (!request.tokenWish) return request;

  const { subject, scope, audience } = request.tokenWish;
  let token = await freshMemberToken(subject, request);
  if (scope && audience) {
    if (!ALLOWED_MRRT_VALUES.some((allowed) => allowed.audience === audience && allowed.scope === scope)) {
      refuse(request, 'AO_MRT', 'Unsupported MRRT audience/scope combination');
    }
    token = (await getApiCredentialsResolver()({ audience, scope })).accessToken;
  }
  request.headers.set({ Authorization: `Bearer ${token}`, ...UNSTORED });
  return request;
}
