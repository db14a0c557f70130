import type { Readable } from 'node:stream';

import type { State } from './state';

/** Who may ask: "member" wants a valid token, "if any" takes one, "never" refuses one as a mistake of the caller. */
export type TokenRule = 'member' | 'if any' | 'never';

/** A request as a service sees it. */
export interface Call {
  method: string;
  /** First word of the host name: "market", "account" … */
  host: string;
  /** As it came, percent-encoded and without the query. */
  path: string;
  /** Percent-decoded values of the route's `{…}` segments. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: Record<string, string | undefined>;
  cookies: Record<string, string>;
  /** Parsed when the content is JSON or a form, else the bytes as they came; null without a body. */
  body: unknown;
  /** Short name of the member whose token came along ("ada"), or null. */
  member: string | null;
  /** Claims of that token. */
  claims: Record<string, unknown> | null;
  /** What the control addresses can change; services change it too (saved items, entries, photos …). */
  state: State;
  /** Replaces the marks ("@now+10d", "{images}") in a text; for pages, as `json` answers get it by themselves. */
  fill(text: string): string;
}

export interface Answer {
  /** 200 unless given. */
  status?: number;
  /** Sent as JSON, with the marks ("@now+10d", "{images}") replaced. */
  json?: unknown;
  /** Sent as it is, with `type` as its content type (text/html unless given). A stream is sent piece by piece. */
  body?: string | Buffer | Readable;
  type?: string;
  headers?: Record<string, string | string[]>;
}

export interface Route {
  method: 'GET' | 'POST' | 'DELETE' | 'PATCH';
  host: string;
  /** As in "/{region}/benefits/{id}": each `{name}` takes one segment, a last `{name*}` takes the rest. First match wins. */
  path: string;
  token: TokenRule;
  /** Pages, files and the identity provider are also asked by browsers, which don't name the app as their source. */
  anySource?: boolean;
  answer(call: Call): Answer | Promise<Answer>;
}
