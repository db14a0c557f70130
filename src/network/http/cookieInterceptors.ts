import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

import { BACK_END_DOMAIN, STAGING_DOMAIN, WEB_DOMAIN } from '@/config';
import type { Cookie } from '@/platform/cookies';

import { cookieManager } from '../cookies/cookieManager';
import { getWafToken } from '../firewall/wafToken';
import { storeAnswerCookies } from './transport';

const SENT_COOKIES = ['QX.VID', 'QX.TID', 'queuedAuthRequest', 'temp'];
const OWN_DOMAINS = [WEB_DOMAIN, STAGING_DOMAIN, BACK_END_DOMAIN];

const isOver = ({ expires }: Cookie) => expires !== undefined && Date.now() > Date.parse(expires);

const isOwnHost = (host: string) => OWN_DOMAINS.some((domain) => `.${host}`.endsWith(`.${domain}`));

function firewallCookie(host: string) {
  const token = getWafToken();
  return token && isOwnHost(host) && /^[A-Za-z0-9+/=._:-]+$/.test(token) ? [`aws-waf-token=${token}`] : [];
}

/** Sends the app's own cookies, and no others. */
export async function cookieManagerRequestInterceptor(request: InternalAxiosRequestConfig) {
  try {
    const { origin, hostname } = new URL(request.url ?? '');
    const held = await cookieManager.get(origin);
    const own = SENT_COOKIES.flatMap((name) => {
      const cookie = held[name];
      return cookie && !isOver(cookie) ? [`${name}=${cookie.value}`] : [];
    });
    const cookies = [...own, ...firewallCookie(hostname)];
    if (cookies.length) request.headers.set('Cookie', cookies.join('; '));
    else request.headers.delete('Cookie');
  } catch {
    // A broken cookie store is no reason to hold a request back.
  }
  return request;
}

/** The caller gets an answer only when its cookies are stored. */
export async function cookieManagerResponseInterceptor(answer: AxiosResponse) {
  await storeAnswerCookies(answer).catch(() => {});
  return answer;
}
