import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig, create as createHttpClient } from 'axios';

import { REQUEST_LIMIT_MS, userAgent } from '@/config';
import { Logger } from '@/logging';

import { accessTokenInterceptor } from './accessTokenInterceptor';
import { cookieManagerRequestInterceptor, cookieManagerResponseInterceptor } from './cookieInterceptors';
import { stayHereForNowhere } from './pathSegment';
import { repeatRefused } from './repeatRefused';
import { REFUSED_HEADERS, withCredentials } from './transport';
import { createBloomreachApi, createMarketplaceApi, createPayloadClient } from './typedClients';

function dropRefusedHeaders(request: InternalAxiosRequestConfig) {
  REFUSED_HEADERS.forEach((name) => request.headers.delete(name));
  return request;
}

/**
 * A hotspot that wants a sign-in answers in place of our services, with a page and as if all were well. Nothing has
 * arrived then, and nothing is known.
 */
function refuseForeignPage(answer: AxiosResponse) {
  const { data, status, config } = answer;
  if (status >= 300 || typeof data !== 'string' || !/^\s*<(!doctype|html)/i.test(data)) return answer;
  throw new AxiosError('A web page came in place of an answer', AxiosError.ERR_NETWORK, config);
}

function logRefusal(error: AxiosError) {
  const { response, config } = error;
  if (response && response.status >= 400) {
    Logger.error('api', `Api error (${response.status}), requesting "${config?.url}"`);
  }
  throw error;
}

const http = createHttpClient({
  headers: {
    'qx-source': 'app',
    'Content-Type': 'application/json',
    'User-Agent': userAgent,
  },
  withCredentials,
  timeout: REQUEST_LIMIT_MS.anyOther, // a request that something else can stand in for names a shorter one
});

// The last one added runs first.
http.interceptors.request.use(stayHereForNowhere);
http.interceptors.request.use(dropRefusedHeaders);
http.interceptors.request.use(cookieManagerRequestInterceptor);
http.interceptors.request.use(accessTokenInterceptor);
http.interceptors.response.use(cookieManagerResponseInterceptor, logRefusal);
http.interceptors.response.use(refuseForeignPage);
http.interceptors.response.use(undefined, repeatRefused(http));

/** The one way to our services. Addresses are absolute; text from outside goes into them by `pathSegment`. */
export const apiClient = Object.assign(http, {
  marketplaceApi: createMarketplaceApi(http),
  bloomreachApi: createBloomreachApi(http),
  payload: createPayloadClient(http),
});
