import { signIn } from '@/testing/members';
import { clearCredentials } from '@/identity';
import { queryClient, queryKeyFactory } from '@/network';

import { useAuthStore } from '../authStore';
import { followMember } from '../followMember';
import { type MemberAccount, getMemberAccountQueryKey, optimisticallyUpdateGetMemberAccount } from './account';
import { isExpiring } from './lifecycle';
import { generateInitialMemberData } from './placeholderMember';
import { rememberedAccount } from './rememberedAccount';

beforeEach(() => queryClient.clear());
afterAll(() => queryClient.clear());

describe('a change that shows before the service has confirmed it', () => {
  const change = { data: { emailOptIn: false }, isAuthenticated: 'auth0|ada' };
  const shown = () => queryClient.getQueriesData({ queryKey: [getMemberAccountQueryKey] }).map(([, data]) => data);

  it('is laid over the account, and can be undone', async () => {
    const queryKey = [getMemberAccountQueryKey, { isAuthenticated: 'auth0|ada' }];
    queryClient.setQueryData(queryKey, { name: 'Ada', emailOptIn: true });
    const { prevDataPriorToUpdate } = await optimisticallyUpdateGetMemberAccount(change);
    expect(shown()).toEqual([{ name: 'Ada', emailOptIn: false }]);
    await optimisticallyUpdateGetMemberAccount({ ...change, data: prevDataPriorToUpdate });
    expect(shown()).toEqual([{ name: 'Ada', emailOptIn: true }]);
  });

  it('never passes for the whole account', async () => {
    expect(await optimisticallyUpdateGetMemberAccount(change)).toEqual({ prevDataPriorToUpdate: undefined });
    expect(shown()).toEqual([]);
  });
});

it('is there in a dead spot, whenever it was last seen, until its member leaves', async () => {
  followMember();
  await signIn('ada');
  const account = { id: 'id-ada', name: 'Ada', state: 'Verified' } as MemberAccount;
  rememberedAccount.keep('auth0|ben', account); // came too late: ben has left
  expect(rememberedAccount.read('auth0|ben')).toBeUndefined();
  rememberedAccount.keep('auth0|ada', account);
  expect(rememberedAccount.read('auth0|ada')).toEqual(account);
  await clearCredentials();
  expect(rememberedAccount.read('auth0|ada')).toBeUndefined();
});

it('until the account is there, it is told from what the phone knows', async () => {
  await clearCredentials();
  expect(generateInitialMemberData()).toBeUndefined();
  queryClient.setQueryData(queryKeyFactory.cookies.tid(), 'visitor');
  expect(generateInitialMemberData()).toMatchObject({ id: 'visitor', state: 'Anon', name: '' });
  await signIn('ada');
  expect(generateInitialMemberData()).toMatchObject({ id: 'id-ada', state: 'Registered', name: 'ada' });
  useAuthStore.getState().setUserIsVerified(true);
  expect(generateInitialMemberData()).toMatchObject({ id: 'id-ada', state: 'Verified' });
});

describe('a status', () => {
  const HOUR_MS = 3_600_000;
  const inHours = (hours: number) => new Date(Date.now() + hours * HOUR_MS).toISOString();

  it.each<[string, Partial<MemberAccount>, boolean]>([
    ['ends in 30 days and 23 hours', { expires: inHours(30 * 24 + 23) }, true],
    ['ends in 31 days', { expires: inHours(31 * 24 + 1) }, false],
    ['has ended, which the services haven’t noticed', { expires: inHours(-5) }, true],
    ['has ended', { expires: inHours(-5), state: 'Expired' }, false],
    ['is that of a graduate', { expires: inHours(5), isGraduate: true }, false],
    ['has no end', { expires: null }, false],
    ['has an end that nobody can read', { expires: 'soon' }, false],
  ])('that %s', (_, account, isEnding) => {
    expect(isExpiring({ state: 'Verified', isGraduate: false, expires: null, ...account })).toBe(isEnding);
  });
});
