import type { AxiosResponse } from 'axios';

import { QXTIDTuple, cookieManager } from '../cookies/cookieManager';
import { setQXTIDCacheData } from '../cookies/trackingCookie';

/** The phone's own cookies would replace those that the app sends. */
export const withCredentials = false;

export const REFUSED_HEADERS: string[] = [];

export async function storeAnswerCookies({ headers, config }: AxiosResponse) {
  const setCookie: string | string[] | undefined = headers['set-cookie'];
  if (!setCookie) return;
  await cookieManager.setFromResponse(new URL(config.url ?? '').origin, setCookie, ({ name, value, expires }) => {
    const isRemoved = expires !== undefined && Date.parse(expires) <= Date.now();
    if (name === QXTIDTuple[1]) setQXTIDCacheData(isRemoved ? null : value);
  });
}
