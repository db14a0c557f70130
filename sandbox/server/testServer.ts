import './localNames';

import { createHash } from 'node:crypto';

import { baseAddress } from './marks';
import { startServer } from './startServer';

interface Sent {
  headers?: Record<string, string>;
  /** Sent as JSON, or as it is when it's a text or a form. */
  body?: unknown;
  /** Access token of a member, as `signIn` gives it. */
  token?: string;
}

const VERIFIER = 'a verifier of a test, long enough for the rules of the protocol';

export interface Tokens {
  access_token: string;
  id_token: string;
  refresh_token: string;
  expires_in: number;
  scope: string;
}

/** All services on a free port, with what tests need to ask them as the app does. */
export async function startTestServer(appFolder?: string) {
  const { port, close } = await startServer({ port: 0, appFolder });

  /** Names a request as the log does: "GET market/GB/partners". */
  async function ask(what: string, { headers, body, token }: Sent = {}) {
    const [method, place = ''] = what.split(' ');
    const slash = place.indexOf('/');
    const isPlain = body === undefined || typeof body === 'string' || body instanceof FormData;
    const answer = await fetch(baseAddress(place.slice(0, slash), String(port)) + place.slice(slash), {
      method,
      redirect: 'manual',
      headers: {
        'qx-source': 'app',
        ...(!isPlain && { 'Content-Type': 'application/json' }),
        ...(token && { Authorization: `Bearer ${token}` }),
        ...headers,
      },
      body: isPlain ? body : JSON.stringify(body),
    });
    const text = await answer.text();
    const isJson = answer.headers.get('content-type')?.includes('json');
    return { status: answer.status, headers: answer.headers, text, json: isJson ? JSON.parse(text) : undefined };
  }

  async function signIn(member: string): Promise<Tokens> {
    const redirectUri = 'quorvex://signed-in';
    const query = new URLSearchParams({
      response_type: 'code',
      client_id: 'test',
      redirect_uri: redirectUri,
      audience: 'https://www.quorvex.localhost/app-api',
      scope: 'openid profile email offline_access',
      nonce: 'n1',
      state: 's1',
      code_challenge: createHash('sha256').update(VERIFIER).digest('base64url'),
      code_challenge_method: 'S256',
    });
    const signedIn = await ask(`POST id/authorize?${query}`, { body: { member } });
    const code = new URL(signedIn.headers.get('location')!).searchParams.get('code');
    const { json } = await ask('POST id/oauth/token', {
      body: { grant_type: 'authorization_code', code, code_verifier: VERIFIER, redirect_uri: redirectUri },
    });
    return json;
  }

  return { port, close, ask, signIn };
}
