import { authorize } from '@/identity';
import { identityProvider } from '@/platform/identity-provider';

const token = (claims: object) => `e30.${btoa(JSON.stringify(claims))}.signature`;

export function credentialsOf(name: string, { lastsS = 3600, issue = 1 } = {}) {
  const claims = { sub: `auth0|${name}`, quorvex_id: `id-${name}`, issue };
  return {
    accessToken: token(claims),
    idToken: token({ ...claims, name }),
    refreshToken: `refresh-${name}`,
    tokenType: 'Bearer',
    expiresAt: Math.floor(Date.now() / 1000) + lastsS,
  };
}

/** What the provider answers to a renewal. */
export function renewalOf(name: string, { lastsS = 3600, issue = 2 } = {}) {
  const { accessToken, idToken, refreshToken } = credentialsOf(name, { issue });
  return new Response(
    JSON.stringify({ access_token: accessToken, id_token: idToken, refresh_token: refreshToken, expires_in: lastsS }),
  );
}

export const refusedRenewal = () =>
  new Response('{"error":"invalid_grant","error_description":"Unknown or invalid refresh token."}', { status: 403 });

/** Signs in as if the hosted page had been filled in. */
export function signIn(name: string, options?: { lastsS?: number }) {
  jest.spyOn(identityProvider, 'authorize').mockResolvedValueOnce(credentialsOf(name, options));
  return authorize({}, {});
}
