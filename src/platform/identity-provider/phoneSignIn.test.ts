import { authSession } from '@/platform/auth-session';

import { localProvider } from './phoneSignIn';

jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: { SHA256: 'SHA-256' },
  digest: (algorithm: string, bytes: Uint8Array<ArrayBuffer>) => crypto.subtle.digest(algorithm, bytes),
  getRandomValues: (bytes: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(bytes),
}));

const open = jest.spyOn(authSession, 'open');

it('a phone signs in on the local provider’s page, which leads back by a link of the app', async () => {
  const tokens = { access_token: 'access', id_token: 'id', token_type: 'Bearer', expires_in: 60 };
  const ask = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(tokens)));
  open.mockImplementation(async (address, callback) => {
    const page = new URL(address).searchParams;
    expect(page.get('redirect_uri')).toBe(callback);
    return { type: 'success', address: `${callback}?code=swapped&state=${page.get('state')}` };
  });
  expect(await localProvider.authorize({ scope: 'openid' }, {})).toMatchObject({ accessToken: 'access' });
  expect(open.mock.calls[0]?.[1]).toMatch(/^org\.quorvex\.app:\/\//);
  const request = ask.mock.calls[0]?.[1];
  expect(String(request?.body)).toContain('code=swapped');
  expect(new Headers(request?.headers).get('Content-Type')).toBe('application/x-www-form-urlencoded');
});

it.each([
  ['closed', 'USER_CANCELLED'],
  ['failed', 'BROWSER_NOT_AVAILABLE'],
] as const)('says so when the browser has %s', async (type, failure) => {
  open.mockResolvedValue({ type });
  await expect(localProvider.authorize({}, {})).rejects.toMatchObject({ type: failure });
});
