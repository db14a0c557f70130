import { act, renderHook } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { clearCredentials, useAuth0Store } from '@/identity';
import { queryClient, queryKeyFactory } from '@/network';
import { steer } from '@/platform/stand-in';
import { signIn } from '@/testing/members';
import { promisesRun } from '@/testing/promisesRun';
import { AppFrame, settle } from '@/testing/renderScreen';
import { requests, serve } from '@/testing/services';

import { useAuthStore } from '../authStore';
import { followMember } from '../followMember';
import {
  type MemberAccount,
  getMemberAccountQueryKey,
  optimisticallyUpdateGetMemberAccount,
  useGetMemberAccount,
} from './account';
import { checkAccount } from './accountCheck';
import { isExpiring, useLifecycleManagement } from './lifecycle';
import { generateInitialMemberData } from './placeholderMember';
import { rememberedAccount } from './rememberedAccount';

beforeAll(followMember);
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

  it('isn’t taken back by an answer from before it', async () => {
    await signIn('ada');
    let answer = (_: object) => {};
    serve({ 'GET account/account/member': () => new Promise((resolve) => (answer = resolve)) });
    const account = { id: 'id-ada', state: 'Verified', emailOptIn: true };
    queryClient.setQueryData([getMemberAccountQueryKey, { isAuthenticated: 'auth0|ada' }], account);
    const screen = renderHook(() => useGetMemberAccount({ asksAnew: true }), { wrapper: AppFrame });
    await act(promisesRun);
    await act(() => optimisticallyUpdateGetMemberAccount(change));
    answer(account);
    await settle();
    expect(screen.result.current.data).toEqual({ ...account, emailOptIn: false });
  });

  it('never passes for the whole account', async () => {
    expect(await optimisticallyUpdateGetMemberAccount(change)).toEqual({ prevDataPriorToUpdate: undefined });
    expect(shown()).toEqual([]);
  });
});

describe('the account', () => {
  const ADA = { id: 'id-ada', name: 'Ada', state: 'Verified', photoUrl: 'https://photos/ada.jpg' };

  /** What a screen that opens now knows in the end. */
  async function see(options?: Parameters<typeof useGetMemberAccount>[0]) {
    const screen = renderHook(() => useGetMemberAccount(options), { wrapper: AppFrame });
    await settle();
    screen.unmount();
    return screen.result.current.data;
  }

  it.each<[string, string, () => object]>([
    ['in a dead spot', 'Expired', () => Promise.reject(new AxiosError('Network Error'))],
    ['when the service answers with nothing', 'PartRegistered', () => null as never],
    ['behind the page of a hotspot', 'Registered', () => '<html>Welcome' as never],
    ['when the service answers with half a record', 'Verified', () => ({ id: 'id-ada', name: 'Ada' })],
    ['when the service answers with a state that nobody knows', 'Verified', () => ({ ...ADA, state: 'Gone' })],
  ])('is asked for anew after a restart, still there %s, and gone with its member', async (_, state, fail) => {
    const newer = { ...ADA, state, name: null }; // who signs in by another service may have none
    await signIn('ada');
    let answer: () => object = () => ADA;
    serve({ 'GET account/account/member': () => answer() });
    expect(await see()).toEqual(ADA);
    useAuth0Store.setState({ accessToken: 'renewed' });
    queryClient.clear();
    answer = () => newer;
    expect(await see()).toEqual(newer);
    queryClient.clear();
    answer = fail;
    expect(await see()).toEqual(newer);
    await clearCredentials();
    queryClient.clear();
    await signIn('ada');
    expect(await see()).toBeUndefined();
  });

  it('is asked for once by all screens, and anew by those that turn members away', async () => {
    await signIn('ada');
    serve({ 'GET account/account/member': ADA });
    await see();
    await see();
    expect(requests).toHaveLength(1);
    await see({ asksAnew: true });
    expect(requests).toHaveLength(2);
  });

  it('that a newer request has overtaken isn’t kept', async () => {
    await signIn('ada');
    const answers: ((account: object) => void)[] = [];
    serve({ 'GET account/account/member': () => new Promise((resolve) => answers.push(resolve)) });
    renderHook(() => useGetMemberAccount(), { wrapper: AppFrame });
    await settle(1);
    act(() => void checkAccount());
    await settle(1);
    answers[1]?.(ADA);
    await settle();
    answers[0]?.({ ...ADA, state: 'Registered' });
    await settle();
    expect(rememberedAccount.read('auth0|ada')).toEqual(ADA);
  });

  it('that comes after its member has left isn’t kept', async () => {
    await signIn('ada');
    rememberedAccount.keep('auth0|ben', { ...ADA, id: 'id-ben' } as MemberAccount);
    expect(rememberedAccount.read('auth0|ben')).toBeUndefined();
  });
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

  it.each([
    ['about to end', inHours(5), true, true],
    ['far from its end', inHours(5000), true, false],
    ['about to end, where nothing is done about it', inHours(5), false, false],
  ])('%s', async (_, expires, isManaged, isTold) => {
    steer({ flags: { 'lifecycle-management': isManaged } });
    serve({ 'GET account/account/member': { id: 'visitor', state: 'Verified', isGraduate: false, expires } });
    const { result } = renderHook(useLifecycleManagement, { wrapper: AppFrame });
    await settle();
    expect(result.current.isMemberExpiring).toBe(isTold);
  });
});
