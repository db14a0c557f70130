import { AuthError, CredentialsManagerError, identityProvider } from '@/platform/identity-provider';
import { protectedStore } from '@/platform/protected-store';
import { persistedStorage } from '@/storage';

import { clearCredentials, clearSession, getApiCredentials, getCredentials, replaceRefusedToken } from './credentials';
import { credentialsOf, refusedRenewal, renewalOf, signIn } from '@/testing/members';
import { promisesRun } from '@/testing/promisesRun';
import { nextStart } from '@/testing/restart';
import { useAuth0Store } from './useAuth0Store';

const provider = jest.spyOn(global, 'fetch');

const member = () => useAuth0Store.getState().quorvex_id;
const typeOf = (error: unknown) => (error instanceof AuthError ? error.type : 'another error');
const outcomeOf = (call: Promise<unknown>) => call.then(() => 'fine', typeOf);

/** Starts a renewal that ends with the answer only when `end` is called. */
async function slowRenewal(answer: () => Response, ask: () => Promise<unknown> = getCredentials) {
  let end = () => {};
  const isAsked = new Promise<void>((resolve) => {
    provider.mockImplementationOnce(() => {
      resolve();
      return new Promise((answerWith) => (end = () => answerWith(answer())));
    });
  });
  const outcome = outcomeOf(ask());
  await isAsked;
  return { outcome, end };
}

beforeEach(async () => {
  provider.mockReset();
  await clearCredentials();
});

it.each([
  ['a renewal brings new tokens', () => renewalOf('ada'), 'fine', 'id-ada'],
  ['a refused renewal signs out', refusedRenewal, 'RENEW_FAILED', null],
  ['no network keeps the member', () => Promise.reject(new TypeError('Failed to fetch')), 'NO_NETWORK', 'id-ada'],
  ['a hotspot’s own page keeps the member', () => new Response('<!doctype html>Pay here'), 'API_ERROR', 'id-ada'],
  [
    'so does one that passes for a refusal',
    () => new Response('<!DOCTYPE html>invalid_grant'),
    'RENEW_FAILED',
    'id-ada',
  ],
  ['a broken provider keeps the member', () => new Response('', { status: 500 }), 'API_ERROR', 'id-ada'],
  [
    'it doesn’t when the phone has lost the credentials',
    () => {
      jest.spyOn(identityProvider, 'hasValidCredentials').mockResolvedValueOnce(false);
      return new Response('', { status: 500 });
    },
    'API_ERROR',
    null,
  ],
  [
    'it does so, too, when the phone can’t check the credentials',
    () => {
      jest.spyOn(identityProvider, 'hasValidCredentials').mockRejectedValueOnce(new Error('locked'));
      return new Response('', { status: 500 });
    },
    'API_ERROR',
    'id-ada',
  ],
  [
    'a token that nobody can read keeps the member',
    () => new Response('{"access_token":"?","id_token":"?","expires_in":3600}'),
    'another error',
    'id-ada',
  ],
])('%s, and the app can open', async (_, answer, outcome, memberAfter) => {
  await signIn('ada', { lastsS: 500 });
  useAuth0Store.setState({ isLoading: true });
  provider.mockImplementation(async () => answer());
  expect(await outcomeOf(getCredentials())).toBe(outcome);
  expect(useAuth0Store.getState()).toMatchObject({ isLoading: false, quorvex_id: memberAfter });
});

it('renews once for all who ask at the same time', async () => {
  await signIn('ada', { lastsS: 500 });
  provider.mockImplementation(async () => renewalOf('ada'));
  const [first, second] = await Promise.all([getCredentials(), getCredentials()]);
  expect(second).toBe(first);
  expect(provider).toHaveBeenCalledTimes(1);
});

it('replaces a token that the services refuse as soon as there is a network again', async () => {
  await signIn('ada');
  const { accessToken } = credentialsOf('ada');
  provider.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await replaceRefusedToken(accessToken)).toBe(false);
  provider.mockImplementation(async () => renewalOf('ada'));
  expect(await replaceRefusedToken(accessToken)).toBe(true);
});

describe('a renewal that a sign-out overtakes', () => {
  it('brings the member back neither now nor after a restart', async () => {
    await signIn('ada', { lastsS: 500 });
    const renewal = await slowRenewal(() => renewalOf('ada'));
    await clearCredentials();
    renewal.end();
    expect(await renewal.outcome).toBe('NO_CREDENTIALS');
    expect(member()).toBeNull();
    expect(await outcomeOf(getCredentials())).toBe('NO_CREDENTIALS');
  });

  it.each([
    ['succeeds', () => renewalOf('ada')],
    ['is refused', refusedRenewal],
  ])('leaves the next member alone when it %s', async (_, answer) => {
    await signIn('ada', { lastsS: 500 });
    const renewal = await slowRenewal(answer);
    await clearCredentials();
    const next = signIn('ben');
    await promisesRun();
    const read = getCredentials();
    renewal.end();
    await Promise.all([renewal.outcome, next]);
    expect(member()).toBe('id-ben');
    for (const credentials of [await read, await getCredentials()]) {
      expect(credentials.accessToken).toBe(credentialsOf('ben').accessToken);
    }
  });
});

describe('signing out', () => {
  it('leaves the app without a token even when the device can’t forget it, and says so', async () => {
    await signIn('ada');
    provider.mockImplementation(async () => renewalOf('ada'));
    for (const scope of ['openid', 'card']) await getApiCredentials({ audience: 'https://api', scope });
    jest
      .spyOn(identityProvider, 'clearCredentials')
      .mockRejectedValueOnce(new CredentialsManagerError('locked', 'CRYPTO_EXCEPTION'));
    expect(await outcomeOf(clearCredentials())).toBe('CRYPTO_EXCEPTION');
    expect(useAuth0Store.getState()).toMatchObject({ accessToken: null, idToken: null, user: null });
    expect(protectedStore.names()).toEqual(['identity-provider/member']);
  });

  it('works although the phone’s list of tokens is torn', async () => {
    await signIn('ada');
    persistedStorage.setItem('api-credentials-keys', '[{"audience":');
    expect(await outcomeOf(clearCredentials())).toBe('fine');
  });

  it('happens on the device even when the provider’s page is closed', async () => {
    await signIn('ada');
    jest.spyOn(identityProvider, 'clearSession').mockRejectedValueOnce(new AuthError('', '', 'USER_CANCELLED'));
    expect(await outcomeOf(clearSession())).toBe('USER_CANCELLED');
    expect(await outcomeOf(getCredentials())).toBe('NO_CREDENTIALS');
  });

  it.each([
    ['that the device keeps', true, () => clearCredentials()],
    ['that is still on its way', false, () => clearCredentials()],
    [
      'that the device has kept since an earlier start',
      true,
      () =>
        nextStart(() =>
          jest.requireActual<{ clearCredentials: typeof clearCredentials }>('./credentials'),
        ).clearCredentials(),
    ],
  ])('leaves the next member no token for another audience %s', async (_, hasArrived, signOut) => {
    const ask = () => getApiCredentials({ audience: 'https://api', scope: 'openid' });
    await signIn('ada');
    const asked = await slowRenewal(() => renewalOf('ada'), ask);
    if (hasArrived) {
      asked.end();
      await asked.outcome;
    }
    await signOut();
    asked.end();
    await signIn('ben');
    provider.mockImplementation(async () => renewalOf('ben'));
    expect((await ask()).accessToken).toBe(credentialsOf('ben', { issue: 2 }).accessToken);
  });
});

it.each([
  ['CRYPTO_EXCEPTION', 1, 'fine', 'id-ada'],
  ['CRYPTO_EXCEPTION', 2, 'CRYPTO_EXCEPTION', null],
  ['STORE_FAILED', 1, 'STORE_FAILED', null],
])('a sign-in whose saving fails with %s (%i times) ends: %s', async (type, times, outcome, memberAfter) => {
  const save = jest.spyOn(identityProvider, 'saveCredentials');
  for (let n = 0; n < times; n += 1) save.mockRejectedValueOnce(new CredentialsManagerError('', type));
  expect(await outcomeOf(signIn('ada'))).toBe(outcome);
  expect(member()).toBe(memberAfter);
});
