import type { IncomingMessage } from 'node:http';

import { decodeOnce } from './matchRoute';

/** What a request says before anybody has judged it. */
export interface RawCall {
  method: string;
  host: string;
  /** Still encoded, so that a "%2F" doesn't split a segment. */
  path: string;
  /** Method, host, path and query as the log and the faults name them. */
  what: string;
  /** Port in the caller's eyes; addresses in answers repeat it. */
  port: string;
  /** What the caller has in place of "localhost"; a phone knows this machine by another name. */
  machine?: string;
  query: URLSearchParams;
  headers: Record<string, string | undefined>;
  cookies: Record<string, string>;
  bytes: Buffer;
}

export async function readRequest(request: IncomingMessage): Promise<RawCall> {
  const { method = 'GET', url = '/' } = request;
  const [name = '', port = String(request.socket.localPort)] = (request.headers.host ?? '').split(':');
  const host = name.split('.')[0]!.toLowerCase();
  const [, machine] = /^[^.]+\.(?:quorvex\.)?(.*[a-z])$/.exec(name) ?? [];
  const queryStart = url.indexOf('?');

  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece);

  return {
    method,
    host,
    path: queryStart < 0 ? url : url.slice(0, queryStart),
    what: `${method} ${host}${decodeOnce(url)}`,
    port,
    machine,
    query: new URLSearchParams(queryStart < 0 ? '' : url.slice(queryStart)),
    headers: Object.fromEntries(
      Object.entries(request.headers).map(([header, value]) => [
        header,
        Array.isArray(value) ? value.join(', ') : value,
      ]),
    ),
    cookies: readCookies(request.headers.cookie ?? ''),
    bytes: Buffer.concat(pieces),
  };
}

function readCookies(header: string) {
  const pairs = header.split(';').flatMap((pair) => {
    const end = pair.indexOf('=');
    return end < 0 ? [] : [[pair.slice(0, end).trim(), decodeOnce(pair.slice(end + 1).trim())]];
  });
  return Object.fromEntries(pairs) as Record<string, string>;
}

/** Throws a `SyntaxError` when a body isn't the JSON that it claims to be. */
export function parseBody({ bytes, headers }: RawCall): unknown {
  const type = headers['content-type'] ?? '';
  if (!bytes.length) return null;
  if (type.includes('json')) return JSON.parse(bytes.toString());
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return Object.fromEntries(new URLSearchParams(bytes.toString()));
  }
  return bytes;
}
