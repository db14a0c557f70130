import { REQUEST_LIMIT_MS, auth0ClientId, localService, readableVersion } from '@/config';

import { AuthError } from './errors';
import type { Credentials } from './types';

export const PROVIDER = localService('id');

interface TokenAnswer {
  access_token: string;
  id_token: string;
  refresh_token?: string;
  token_type: string;
  expires_in: number;
  scope?: string;
}

async function ask(form: Record<string, string>) {
  const { signIn, tokenRenewal } = REQUEST_LIMIT_MS;
  try {
    const answer = await fetch(`${PROVIDER}/oauth/token`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/x-www-form-urlencoded', // which a phone doesn't add
        'X-App-Version': readableVersion,
        'X-App-Platform': 'android',
      },
      body: new URLSearchParams({ ...form, client_id: auth0ClientId }),
      signal: AbortSignal.timeout(form.grant_type === 'authorization_code' ? signIn : tokenRenewal),
    });
    return { status: answer.status, text: await answer.text() };
  } catch {
    throw new AuthError('Network error', 'a0.network_error', 'NETWORK_ERROR');
  }
}

const refusal = (text: string) =>
  text.includes('invalid_grant')
    ? new AuthError(text, 'invalid_grant', 'ACCESS_DENIED')
    : new AuthError(text, 'a0.response.invalid', 'UNKNOWN_ERROR');

function parse(text: string): TokenAnswer {
  try {
    return JSON.parse(text);
  } catch {
    throw refusal(text);
  }
}

/** Swaps a code or a refresh token for new credentials. Fails with an `AuthError`. */
export async function requestTokens(form: Record<string, string>): Promise<Credentials> {
  const { status, text } = await ask(form);
  if (status !== 200) throw refusal(text);
  const answer = parse(text);
  return {
    accessToken: answer.access_token,
    idToken: answer.id_token,
    refreshToken: answer.refresh_token,
    tokenType: answer.token_type,
    expiresAt: Math.floor(Date.now() / 1000) + answer.expires_in,
    scope: answer.scope,
  };
}
