import { createHash, createPublicKey, createVerify } from 'node:crypto';

import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());
beforeEach(() => server.ask('POST control/reset'));

const claimsOf = (token: string) => JSON.parse(Buffer.from(token.split('.')[1]!, 'base64url').toString());

const request = (changes: Record<string, string> = {}) =>
  new URLSearchParams({
    response_type: 'code',
    client_id: 'app',
    redirect_uri: 'http://app.quorvex.localhost:8081/signed-in?from=here',
    state: 's1',
    code_challenge: createHash('sha256').update('right').digest('base64url'),
    code_challenge_method: 'S256',
    ...changes,
  });

test('tokens are signed with the published key and name the member', async () => {
  const tokens = await server.signIn('ada');
  const { json } = await server.ask('GET id/.well-known/jwks.json');
  const [header, payload, signature] = tokens.access_token.split('.');
  const key = createPublicKey({ key: json.keys[0], format: 'jwk' });
  expect(createVerify('sha256').update(`${header}.${payload}`).verify(key, signature!, 'base64url')).toBe(true);

  const issuer = `http://id.quorvex.localhost:${server.port}/`;
  expect(claimsOf(tokens.access_token)).toMatchObject({
    iss: issuer,
    sub: 'auth0|ada',
    quorvex_id: '11111111-1111-4111-8111-111111111111',
    aud: ['https://www.quorvex.localhost/app-api', `${issuer}userinfo`],
  });
  expect(claimsOf(tokens.id_token)).toMatchObject({ aud: 'test', nonce: 'n1', name: 'Ada Moss' });
});

test.each([
  ['the phone app', 'org.quorvex.app.auth0://id.quorvex.localhost/callback', 200],
  ['the page at any port', 'http://app.quorvex.localhost:5/x', 200],
  ['the toolkit’s own address of it', 'http://localhost:8081/signed-in.html', 200],
  ['another site', 'http://elsewhere.localhost/x', 400],
  ['a name that only begins like the page’s', 'http://app.quorvex.localhost.evil.example/', 400],
  ['a script', 'javascript:alert(1)', 400],
])('sign-in leads back to %s: %s', async (_, address, status) => {
  expect((await server.ask(`GET id/authorize?${request({ redirect_uri: address })}`)).status).toBe(status);
  const signOut = await server.ask(`GET id/v2/logout?client_id=app&returnTo=${encodeURIComponent(address)}`);
  expect(signOut.status).toBe(status === 200 ? 302 : 400);
});

test('cancelling leads back with an error and the state', async () => {
  const { headers } = await server.ask(`POST id/authorize?${request()}`, { body: { cancel: 'yes' } });
  const back = new URL(headers.get('location')!);
  expect(Object.fromEntries(back.searchParams)).toMatchObject({ from: 'here', state: 's1', error: 'access_denied' });
});

test('a code gives tokens once, to whoever started the sign-in', async () => {
  const swap = async (verifier: string, redirect = 'http://app.quorvex.localhost:8081/signed-in?from=here') => {
    const { headers } = await server.ask(`POST id/authorize?${request()}`, { body: { member: 'ada' } });
    const form = {
      grant_type: 'authorization_code',
      code: new URL(headers.get('location')!).searchParams.get('code'),
      code_verifier: verifier,
      redirect_uri: redirect,
    };
    return [
      await server.ask('POST id/oauth/token', { body: form }),
      await server.ask('POST id/oauth/token', { body: form }),
    ];
  };
  expect((await swap('right')).map(({ status }) => status)).toEqual([200, 403]);
  expect((await swap('wrong')).map(({ status }) => status)).toEqual([403, 403]);
  expect((await swap('right', 'quorvex://other')).map(({ status }) => status)).toEqual([403, 403]);
});

test('a refresh token renews, opens other audiences and ends with its revocation', async () => {
  const { refresh_token } = await server.signIn('ada');
  await server.ask('PATCH control/state', { body: { tokens: { seconds: 610 } } });
  const renew = (extra = {}) =>
    server.ask('POST id/oauth/token', { body: { grant_type: 'refresh_token', refresh_token, ...extra } });

  const renewed = (await renew()).json;
  expect(renewed.expires_in).toBe(610);
  const { exp, iat } = claimsOf(renewed.access_token);
  expect(exp - iat).toBe(610);

  const other = await renew({ audience: 'https://other', scope: 'openid get:exchangecode' });
  expect(claimsOf(other.json.access_token)).toMatchObject({
    aud: expect.arrayContaining(['https://other']),
    scope: 'openid get:exchangecode',
  });

  await server.ask('POST id/oauth/revoke', { body: { token: refresh_token } });
  expect(await renew()).toMatchObject({
    status: 403,
    json: { error: 'invalid_grant', error_description: 'Unknown or invalid refresh token.' },
  });
});

test('only the first sign-in of a new member registers, in its renewals too', async () => {
  const { id_token, refresh_token } = await server.signIn('kit');
  const renewed = await server.ask('POST id/oauth/token', { body: { grant_type: 'refresh_token', refresh_token } });
  const second = await server.signIn('kit');
  expect(
    [id_token, renewed.json.id_token, second.id_token].map((token) => claimsOf(token).authentication_action),
  ).toEqual(['register', 'register', undefined]);
});

test('neither an ID token nor one that ran out opens the services', async () => {
  const { id_token } = await server.signIn('ada');
  await server.ask('PATCH control/state', { body: { tokens: { seconds: 0 } } });
  const { access_token } = await server.signIn('ada');
  for (const token of [id_token, access_token, 'nonsense']) {
    expect((await server.ask('GET account/account/member', { token })).status).toBe(401);
  }
});
