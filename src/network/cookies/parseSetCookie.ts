import { parseSetCookie as parse } from 'set-cookie-parser';

import type { Cookie } from '@/platform/cookies';

/** Counted from now; a cookie that is over at once gets a date that is past on every clock. */
const inSeconds = (seconds: number) => new Date(seconds > 0 ? Date.now() + seconds * 1000 : 0);

/** Reads one or several "Set-Cookie" values, each of which may hold several cookies joined by commas. */
export const parseSetCookie = (setCookie: string | string[]): Cookie[] =>
  parse(setCookie, { decodeValues: false, split: true }).map(
    ({ name, value, domain, path, expires, maxAge, httpOnly, secure }) => ({
      name,
      value,
      domain,
      path,
      expires: (maxAge === undefined ? expires : inSeconds(maxAge))?.toISOString(),
      httpOnly,
      secure,
    }),
  );
