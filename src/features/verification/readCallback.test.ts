import { WEB_BASE_URL } from '@/config';
import { webViewHref } from '@/links';

import { readCallback } from './readCallback';

const CALLBACK = 'org.quorvex.app://account/auth/verify/login.quorvex.localhost/org.quorvex.app/callback';

it.each([
  ['?status=success', 'success'],
  ['?status=in-progress&x=y', 'in-progress'],
  ['?status=failure', 'failure'],
  ['?status=complete', 'failure'],
  ['?status=aborted', 'failure'],
  ['', 'failure'],
])('"%s" means %s', (query, status) => expect(readCallback(CALLBACK + query)).toEqual({ status }));

it.each([
  ['/account/wayf', { pathname: '/verify', params: { action: 'v5-verify' } }],
  ['/account/landing', { pathname: '/verify', params: { action: 'v5-register' } }],
  [
    '/account/landing?action=changeRegion',
    webViewHref(`${WEB_BASE_URL}/account/landing?action=changeRegion`, { title: 'Change region' }),
  ],
  [
    '/account/cant-find-institution/request-email',
    webViewHref(`${WEB_BASE_URL}/account/cant-find-institution/request-email`, {
      title: 'Can’t find your institution?',
    }),
  ],
  ['/app-logout', '/logout'],
  ['/app-logout/', webViewHref(`${WEB_BASE_URL}/app-logout/`)],
  ['/GB/en-GB/partners/1/view', '/partners/1/view'],
  ['/a?b=1&au\tth=theirs', webViewHref(`${WEB_BASE_URL}/a?b=1&`)], // any app can send such a link
  ['', '/'],
])('%s goes on in the app', (page, redirect) => {
  // Whoever couldn't prove their status is led to the page that helps them.
  for (const status of ['success', 'failure']) {
    const query = new URLSearchParams({ status, redirectUri: WEB_BASE_URL + page });
    expect(readCallback(`${CALLBACK}?${query}`)).toEqual({ status, redirect });
  }
});
