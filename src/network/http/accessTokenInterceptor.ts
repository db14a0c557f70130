import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { ALLOWED_MRRT_VALUES } from '@/config';
import { useAuth0Store } from '@/identity';

import { getApiCredentialsResolver } from './apiCredentialsResolver';

const USE_AUTH = 'X-PRIVATE-USE-AUTH';
const MRRT_SCOPE = 'X-PRIVATE-MRRT-SCOPE';
const MRRT_AUDIENCE = 'X-PRIVATE-MRRT-AUDIENCE';

/** A marker counts even when it's empty. */
function takeHeader({ headers }: InternalAxiosRequestConfig, name: string) {
  const value = headers.has(name) ? String(headers.get(name) ?? '') : undefined;
  headers.delete(name);
  return value;
}

function refuse(request: InternalAxiosRequestConfig, code: string, reason: string): never {
  throw new AxiosError(`AccessTokenInterceptor: ${reason}`, code, request);
}

/**
 * Gives a request the member's token when its markers ask for it. `X-PRIVATE-USE-AUTH` names the member for whom it was
 * made: when somebody else is signed in by now, it fails instead of acting in their name. No marker leaves the app.
 */
export async function accessTokenInterceptor(request: InternalAxiosRequestConfig) {
  const wantedSubject = takeHeader(request, USE_AUTH);
  const scope = takeHeader(request, MRRT_SCOPE);
  const audience = takeHeader(request, MRRT_AUDIENCE);
  if (wantedSubject === undefined || wantedSubject === 'fallback') return request;

  const { accessToken, sub, exp } = useAuth0Store.getState();
  if (!accessToken) refuse(request, 'AO_TKN', 'No access token present for authz request');
  if (!wantedSubject || wantedSubject !== sub) refuse(request, 'AO_DFT', 'Auth0 state drift');
  if (exp && exp < Date.now() / 1000) refuse(request, 'AO_EXP', 'Access token expired');

  let token = accessToken;
  if (scope && audience) {
    if (!ALLOWED_MRRT_VALUES.some((allowed) => allowed.audience === audience && allowed.scope === scope)) {
      refuse(request, 'AO_MRT', 'Unsupported MRRT audience/scope combination');
    }
    token = (await getApiCredentialsResolver()({ audience, scope })).accessToken;
  }
  request.headers.set('Authorization', `Bearer ${token}`);
  return request;
}
