import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Identity } from '../identity/createIdentity';
import type { Answer, Call, Route, TokenRule } from '../server/route';
import { gamePage } from './gamePage';
import { legalDocuments } from './legalDocuments';
import { FIRST_PARTNER } from './messages';
import { sitePage } from './sitePage';
import { testPage } from './testPage';
import { createVerification } from './verification';

const FIREWALL_SCRIPT = `let n = 0;
window.AwsWafIntegration = {
  getToken: async () => 'tok-' + ++n,
  hasToken: () => n > 0,
  fetch: (address, options) => fetch(address, options),
};
`;

const OUTSIDERS = ['games', 'wallet', 'store', 'shops', 'elsewhere'];

const script = (name: string) => (): Answer => ({
  type: 'text/javascript',
  body: readFileSync(join(__dirname, 'site', name)),
});

const plainPage = (call: Call) => sitePage(call, { title: call.path === '/' ? call.host : call.path });

/** Gives the web site the member's sign-in, as cookies. */
function exchangeSignIn({ headers, claims }: Call): Answer {
  const cookie = (name: string, value: string) => `${name}=${value}; Domain={domain}; Path=/`;
  const token = headers.authorization!.replace('Bearer ', '');
  return {
    json: {},
    headers: { 'Set-Cookie': [cookie('auth', token), cookie('auth-legacy', String(claims!.quorvex_id))] },
  };
}

/** The app asks for this link itself and looks where it leads. A page can't see that of a redirect. */
const leadToPartner = ({ headers }: Call): Answer => ({
  status: headers.origin ? 200 : 302,
  headers: { Location: `{www}${FIRST_PARTNER}` },
});

/** The web site, the pages for verification and those of outsiders. */
export function webPages(identity: Identity): Route[] {
  const verification = createVerification(identity);

  const site =
    (host: string, token: TokenRule) =>
    (path: string, answer: Route['answer'], method: 'GET' | 'POST' = 'GET'): Route => ({
      method,
      host,
      path,
      token,
      anySource: true,
      answer,
    });
  const www = site('www', 'if any');
  const login = site('login', 'if any');
  const firewall = site('waf', 'if any');
  const games = site('games', 'never');
  const outsiders = OUTSIDERS.map((host) => site(host, 'never'));
  // Any address of theirs is served: what counts is the log entry.
  const ads = site('ads', 'never');

  return [
    {
      method: 'GET',
      host: 'www',
      path: '/resources/api/web-auth-exchange',
      token: 'member',
      answer: exchangeSignIn,
    },
    www('/resources/{path*}', () => ({ status: 404 })),
    www('/bridge.js', script('bridge.js')),
    www('/site.js', script('site.js')),
    www('/r/harbour', leadToPartner),
    www('/GB/en-GB/test', testPage),
    www('/account/wayf', verification.showInApp),
    www('/account/landing', verification.showInApp),
    www('/{region}/{locale}/account/landing', verification.showInApp),
    www('/account/cant-find-institution/request-email', verification.showInApp),
    www('/account/verified', verification.verifyInApp, 'POST'),
    www('/account/portal', (call) =>
      sitePage(call, { title: 'Portal', buttons: { 'Close the window': 'window.close()' } }),
    ),
    www('/GB/en-GB/account/verification-result/welcome', (call) => ({
      ...plainPage(call),
      headers: { 'Set-Cookie': 'welcome=1; Domain={domain}; Path=/' },
    })),
    www('/{path*}', plainPage),

    login('/bridge.js', script('bridge.js')),
    login('/site.js', script('site.js')),
    login('/{region}/{locale}/account/verify', verification.showInBrowser),
    login('/{region}/{locale}/account/verify', verification.endInBrowser, 'POST'),
    login('/{path*}', plainPage),

    firewall('/challenge.js', () => ({ type: 'text/javascript', body: FIREWALL_SCRIPT })),
    ...legalDocuments,
    ads('/i/{path*}', () => ({ status: 204 })),
    ads('/c/{path*}', () => ({ status: 204 })),

    ...outsiders.flatMap((outsider) => [
      outsider('/bridge.js', script('bridge.js')),
      outsider('/site.js', script('site.js')),
    ]),
    games('/game.js', script('game.js')),
    games('/{campaign}', gamePage),
    ...outsiders.map((outsider) => outsider('/{path*}', plainPage)),
  ];
}
