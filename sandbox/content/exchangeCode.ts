import { randomInt } from 'node:crypto';
import type { Route } from '../server/route';

/** Without signs that are mistaken for one another when read aloud. */
const SIGNS = '23456789ABCDEFGHJKLMNPQRSTUVWXYZ';

const isAllowed = (claims: Record<string, unknown> | null) =>
  String(claims?.scope).split(' ').includes('get:exchangecode');

/** What a till reads from the identity card: good for a minute, and never the same twice. */
export const exchangeCodeRoutes: Route[] = [
  {
    method: 'GET',
    host: 'lookup',
    path: '/member/exchange-code',
    token: 'member',
    answer: ({ claims }) => {
      if (!isAllowed(claims)) return { status: 403, json: { message: 'This token doesn’t open the exchange.' } };
      const code = Array.from({ length: 8 }, () => SIGNS[randomInt(SIGNS.length)]).join('');
      return { json: { valueToEncode: `QXC.${code}`, valueToDisplay: code, displayUntil: '@now+60s' } };
    },
  },
];
