import type { AxiosError, AxiosInstance } from 'axios';

import { clearApiCredentials, replaceRefusedToken } from '@/identity';

import type { TokenRequest } from './accessTokenInterceptor';

const UNAUTHORISED = 401;

async function getsAnotherToken({ tokenWish, headers }: TokenRequest) {
  if (!tokenWish) return false;
  const { audience, scope } = tokenWish;
  if (!audience || !scope) return replaceRefusedToken(String(headers.get('Authorization')).replace('Bearer ', ''));
  await clearApiCredentials({ audience, scope });
  return true;
}

/** Repeats a request once, with a new token, when its token was refused. */
export const repeatRefused = (http: AxiosInstance) => async (error: AxiosError) => {
  const request: (TokenRequest & { isRepeated?: boolean }) | undefined = error.config;
  if (error.response?.status !== UNAUTHORISED || !request || request.isRepeated) throw error;
  if (!(await getsAnotherToken(request).catch(() => false))) throw error;
  return http.request({ ...request, isRepeated: true } as TokenRequest);
};
