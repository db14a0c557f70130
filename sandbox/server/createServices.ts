import { setTimeout as wait } from 'node:timers/promises';

import { accountRoutes } from '../account/accountRoutes';
import { contentRoutes } from '../content';
import { createIdentity } from '../identity/createIdentity';
import { memberOf } from '../identity/tokens';
import { webPages } from '../pages/webPages';
import { createFaults } from './faults';
import { findMistake } from './findMistake';
import { createLog, type RequestEntry } from './log';
import { matchRoute } from './matchRoute';
import { parseBody, type RawCall } from './readRequest';
import type { Answer, Route } from './route';
import { startState } from './startState';

export type Services = ReturnType<typeof createServices>;

/** All services with what they share: the state, the log, the faults, the identity provider's word on tokens. */
export function createServices() {
  const state = startState();
  const log = createLog();
  const faults = createFaults();
  const identity = createIdentity();
  const routes: Route[] = [...identity.routes, ...accountRoutes(), ...contentRoutes, ...webPages(identity)];

  async function answer(raw: RawCall, entry: RequestEntry, fill: (text: string) => string): Promise<Answer | 'cut'> {
    const match = matchRoute(routes, raw.method === 'HEAD' ? 'GET' : raw.method, raw.host, raw.path);

    entry.mistake = findMistake(raw, match?.route);
    if (entry.mistake) return { status: 400, type: 'text/plain', body: entry.mistake };

    const fault = faults.take(raw.what);
    if (fault?.delayMs) await wait(fault.delayMs);
    if (fault?.answer === 'never') return new Promise(() => {});
    if (fault?.answer === 'cut') return 'cut';
    if (fault?.answer) {
      const type = /^\s*[[{]/.test(fault.body) ? 'application/json' : 'text/html';
      return { status: fault.answer, type, body: fill(fault.body) };
    }

    if (!match) return { status: 404, json: { message: `Nothing is served at ${raw.what}.` } };

    const token = /^Bearer (.+)$/.exec(raw.headers.authorization ?? '')?.[1];
    const claims = token ? identity.readAccessToken(token) : null;
    if (match.route.token === 'member' ? !claims : token && !claims) {
      return { status: 401, json: { message: 'The member’s token is missing, invalid or expired.' } };
    }
    return match.route.answer({
      ...raw,
      params: match.params,
      body: parseBody(raw),
      member: claims && memberOf(claims),
      claims,
      state,
      fill,
    });
  }

  return { state, log, faults, answer };
}
