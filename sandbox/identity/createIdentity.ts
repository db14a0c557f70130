import { createHash, randomUUID } from 'node:crypto';

import type { Answer, Call, Route } from '../server/route';
import { isOwnAddress } from './isOwnAddress';
import { signInPage } from './signInPage';
import { type Claims, createTokenSigner } from './tokens';

interface Session {
  member: string;
  clientId: string;
  audience: string;
  scope: string;
  nonce: string | null;
  sid: string;
  authTime: number;
  /** This sign-in created the account. */
  isRegistration: boolean;
}

interface PendingCode {
  session: Session;
  redirectUri: string;
  challenge: string;
}

export interface Identity {
  routes: Route[];
  /** The claims of an access token that holds. */
  readAccessToken(token: string): Claims | null;
  /** Short name of the member who signed in last and hasn't signed out. */
  lastMember(): string | null;
}

const now = () => Math.floor(Date.now() / 1000);
const refuse = (error: string, description: string): Answer => ({
  status: 403,
  json: { error, error_description: description },
});
const sorry = (sentence: string): Answer => ({ status: 400, type: 'text/plain', body: sentence });

export function createIdentity(): Identity {
  const signer = createTokenSigner();
  const codes = new Map<string, PendingCode>();
  const sessions = new Map<string, Session>();
  let lastMember: string | null = null;

  function answerTokens(call: Call, session: Session, refreshToken: string, wanted: Partial<Session> = {}): Answer {
    const { member, clientId, audience, scope, nonce, sid, authTime, isRegistration } = { ...session, ...wanted };
    const { account } = call.state.members[member]!;
    const { seconds } = call.state.tokens;
    const issued = { iss: call.fill('{id}/'), sub: `auth0|${member}`, iat: now(), exp: now() + seconds };
    return {
      headers: { 'Cache-Control': 'no-store' },
      json: {
        access_token: signer.sign({
          ...issued,
          quorvex_id: account.id,
          aud: [audience, call.fill('{id}/userinfo')],
          scope,
        }),
        id_token: signer.sign({
          ...issued,
          aud: clientId,
          ...(nonce && { nonce }),
          name: account.name,
          email: account.email,
          email_verified: true,
          picture: call.fill('{images}/avatar.png'),
          auth_time: authTime,
          sid,
          ...(isRegistration && { authentication_action: 'register' }),
        }),
        refresh_token: refreshToken,
        token_type: 'Bearer',
        expires_in: seconds,
        scope,
      },
    };
  }

  /** Says what is wrong with a request for sign-in; null when it will do. */
  function findFault({ query }: Call) {
    if (!isOwnAddress(query.get('redirect_uri') ?? '')) return 'This redirect address isn’t allowed.';
    if (query.get('response_type') !== 'code') return 'Only "response_type=code" is known here.';
    if (!query.get('client_id')) return 'The client identifier is missing.';
    if (!query.get('code_challenge') || query.get('code_challenge_method') !== 'S256') {
      return 'A code challenge of the method S256 is missing.';
    }
    return null;
  }

  function finishSignIn(call: Call): Answer {
    const fault = findFault(call);
    if (fault) return sorry(fault);

    const { query, state } = call;
    const redirectUri = query.get('redirect_uri')!;
    const form = (call.body ?? {}) as Record<string, string>;
    const back = new URL(redirectUri);
    if (query.has('state')) back.searchParams.set('state', query.get('state')!);

    if (form.cancel) {
      back.searchParams.set('error', 'access_denied');
      back.searchParams.set('error_description', 'The sign-in was cancelled.');
      return { status: 303, headers: { Location: back.href } };
    }

    const name = form.member ?? '';
    const member = state.members[name];
    if (!member) return sorry('There is no such member.');

    const code = randomUUID();
    codes.set(code, {
      redirectUri,
      challenge: query.get('code_challenge')!,
      session: {
        member: name,
        clientId: query.get('client_id')!,
        audience: query.get('audience') ?? '',
        scope: query.get('scope') ?? 'openid',
        nonce: query.get('nonce'),
        sid: randomUUID(),
        authTime: now(),
        isRegistration: member.isNew,
      },
    });
    member.isNew = false;
    lastMember = name;
    back.searchParams.set('code', code);
    return { status: 303, headers: { Location: back.href } };
  }

  function swapCode(call: Call, form: Record<string, string>): Answer {
    const pending = codes.get(form.code ?? '');
    codes.delete(form.code ?? '');
    if (!pending) return refuse('invalid_grant', 'Invalid authorization code');
    if (form.redirect_uri !== pending.redirectUri) return refuse('invalid_grant', 'The redirect address differs.');
    const challenge = createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url');
    if (challenge !== pending.challenge) return refuse('invalid_grant', 'Failed to verify code verifier');

    const refreshToken = `refresh-${randomUUID()}`;
    sessions.set(refreshToken, pending.session);
    return answerTokens(call, pending.session, refreshToken);
  }

  function renew(call: Call, form: Record<string, string>): Answer {
    const refreshToken = form.refresh_token ?? '';
    const session = sessions.get(refreshToken);
    if (!session) return refuse('invalid_grant', 'Unknown or invalid refresh token.');
    return answerTokens(call, session, refreshToken, {
      nonce: null,
      ...(form.audience && { audience: form.audience }),
      ...(form.scope && { scope: form.scope }),
    });
  }

  const route = (method: 'GET' | 'POST', path: string, answer: Route['answer']): Route => ({
    method,
    host: 'id',
    path,
    token: 'never',
    anySource: true,
    answer,
  });

  return {
    readAccessToken(token) {
      const claims = signer.read(token);
      // An ID token is signed with the same key but opens nothing.
      return claims?.quorvex_id ? claims : null;
    },
    lastMember: () => lastMember,
    routes: [
      route('GET', '/.well-known/openid-configuration', () => ({
        json: {
          issuer: '{id}/',
          authorization_endpoint: '{id}/authorize',
          token_endpoint: '{id}/oauth/token',
          revocation_endpoint: '{id}/oauth/revoke',
          end_session_endpoint: '{id}/v2/logout',
          jwks_uri: '{id}/.well-known/jwks.json',
          response_types_supported: ['code'],
          grant_types_supported: ['authorization_code', 'refresh_token'],
          code_challenge_methods_supported: ['S256'],
          id_token_signing_alg_values_supported: ['RS256'],
          subject_types_supported: ['public'],
        },
      })),
      route('GET', '/.well-known/jwks.json', () => ({ json: signer.publicKeys })),
      route('GET', '/authorize', (call) => {
        const fault = findFault(call);
        return fault ? sorry(fault) : { body: signInPage(call.state.members) };
      }),
      route('POST', '/authorize', finishSignIn),
      route('POST', '/oauth/token', (call) => {
        const form = (call.body ?? {}) as Record<string, string>;
        if (form.grant_type === 'authorization_code') return swapCode(call, form);
        if (form.grant_type === 'refresh_token') return renew(call, form);
        return refuse('unsupported_grant_type', 'Only codes and refresh tokens are swapped for tokens here.');
      }),
      route('POST', '/oauth/revoke', ({ body }) => {
        sessions.delete((body as { token?: string } | null)?.token ?? '');
        return {};
      }),
      route('GET', '/v2/logout', ({ query }) => {
        const returnTo = query.get('returnTo') ?? '';
        if (!isOwnAddress(returnTo)) return sorry('This return address isn’t allowed.');
        lastMember = null;
        return { status: 302, headers: { Location: returnTo } };
      }),
    ],
  };
}
