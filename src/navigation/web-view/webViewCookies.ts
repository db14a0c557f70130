import { REQUEST_LIMIT_MS, WEB_BASE_URL, WEB_DOMAIN } from '@/config';
import { useAuth0Store } from '@/identity';
import { apiClient, cookieManager, memberHeader } from '@/network';

/** By these the web site knows the member, and that its pages stand in the app. */
const WEB_VIEW_COOKIES = ['auth', 'auth-legacy', 'GotApp'];

let openWebViews = 0;

/** Never fails. */
const clearWebviewCookies = async () =>
  void (await Promise.allSettled(WEB_VIEW_COOKIES.map((name) => cookieManager.clearByName(WEB_BASE_URL, name))));

/** Counts a web view until the given function is called. The last one to close takes the sign-in with it. */
export function registerWebView() {
  openWebViews += 1;
  return () => {
    openWebViews -= 1;
    if (openWebViews === 0) void clearWebviewCookies();
  };
}

/** Signs the member in on the web site: the answer's cookies do it. A page without them still loads. */
async function getWebAuthTokenExchange() {
  const { sub } = useAuth0Store.getState();
  if (!sub) return;
  await apiClient
    .get(`${WEB_BASE_URL}/resources/api/web-auth-exchange`, {
      headers: memberHeader(sub),
      timeout: REQUEST_LIMIT_MS.webSignIn,
    })
    .catch(() => {});
}

/** Makes the cookies ready for a page, unless the web view has closed or turned to another page meanwhile. */
export async function prepareWebviewCookies(isOvertaken: () => boolean) {
  await clearWebviewCookies();
  if (isOvertaken()) return;
  await getWebAuthTokenExchange();
  if (isOvertaken()) {
    if (openWebViews === 0) await clearWebviewCookies(); // those of the exchange came after the clean-up
    return;
  }
  await cookieManager.set(WEB_BASE_URL, {
    name: 'GotApp',
    value: 'true',
    domain: `.${WEB_DOMAIN}`,
    path: '/',
    secure: true,
    httpOnly: false,
  });
}
