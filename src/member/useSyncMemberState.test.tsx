import { QueryClientProvider, notifyManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { AxiosAdapter } from 'axios';
import { type Locale, getLocales } from 'expo-localization';
import type { PropsWithChildren } from 'react';

import { clearCredentials, useAuth0Store } from '@/identity';
import { Sentry } from '@/logging';
import { signIn } from '@/testing/members';
import { promisesRun } from '@/testing/promisesRun';
import { restart } from '@/testing/restart';
import { apiClient, queryClient, queryKeyFactory } from '@/network';
import { featureFlags } from '@/platform/feature-flags';
import { happen } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { type MemberAccount, refetchGetMemberAccount } from './account/account';
import { updateMemberRegion, useAuthStore } from './authStore';
import { followMember } from './followMember';
import { useMemberScopedGraduatedModalStore } from './stores/graduatedModalStore';
import { useSyncMemberState } from './useSyncMemberState';

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => [{ languageTag: 'de-DE', regionCode: 'DE' }]) }));

const identify = jest.spyOn(segment, 'identify').mockResolvedValue();
const identifyForFlags = jest.spyOn(featureFlags, 'identify').mockResolvedValue();
const setUser = jest.spyOn(Sentry, 'setUser');

const VISITOR = {
  id: 'visitor',
  state: 'Anon',
  userType: '',
  isGraduate: false,
  regionCode: 'GB',
  cultureCode: 'en-GB',
};
const ADA = { ...VISITOR, id: 'id-ada', state: 'Verified', userType: 'Student', isGraduate: true };

let accounts: { visitor: object; member: object };
const service: AxiosAdapter = async (config) => {
  const data = config.headers.has('Authorization') ? accounts.member : accounts.visitor;
  return { data, status: 200, statusText: '', headers: {}, config };
};
const neverAnswer: AxiosAdapter = () => new Promise(() => {});

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/** The services answer at once, so this is until all answers are there. */
const settle = () => act(promisesRun);

async function seeAccount() {
  await act(refetchGetMemberAccount);
  await settle();
}

async function start(options?: { isAuthReady: boolean }) {
  const { result } = renderHook(() => useSyncMemberState(options), { wrapper });
  const atOnce = result.current;
  await settle();
  return { atOnce, syncedMember: () => result.current };
}

beforeAll(() => {
  followMember();
  notifyManager.setScheduler(queueMicrotask);
});
beforeEach(async () => {
  accounts = { visitor: VISITOR, member: ADA };
  apiClient.defaults.adapter = service;
  queryClient.clear();
  queryClient.setQueryData(queryKeyFactory.cookies.tid(), 'visitor');
  useAuthStore.getState().clear();
  await clearCredentials();
  jest.clearAllMocks();
});
afterAll(() => queryClient.clear());

it('opens the app before the account is there, and takes nothing for certain until it is', async () => {
  await signIn('ada');
  const { atOnce } = await start();
  expect(atOnce).toBe('id-ada');
  expect(identify.mock.calls).toEqual([
    [{ userId: 'id-ada', traits: undefined }],
    [{ userId: 'id-ada', traits: expect.objectContaining({ userState: 'Verified', memberType: 'graduate' }) }],
  ]);
  expect(identifyForFlags).toHaveBeenLastCalledWith({
    id: 'id-ada',
    isAnonymous: false,
    attributes: { regionCode: 'GB', cultureCode: 'en-GB', state: 'Verified', userType: 'Student', isGraduate: true },
  });
  expect(setUser).toHaveBeenCalledTimes(1);
  expect(useAuthStore.getState()).toMatchObject({ userIsVerified: true, userIsGraduate: true });
});

it.each([
  ['staff', { userType: 'Staff' }],
  ['graduate', {}],
  ['student', { isGraduate: false }],
])('content is that for a %s', async (type, account) => {
  accounts.member = { ...ADA, ...account };
  await signIn('ada');
  await start();
  expect(useAuthStore.getState().userMemberTargets).toBe(type);
});

it('whoever comes after a member is a visitor, also without a network', async () => {
  await signIn('ada');
  const { syncedMember } = await start();
  identify.mockClear();
  setUser.mockClear();
  apiClient.defaults.adapter = neverAnswer;
  await act(clearCredentials);
  expect(useAuthStore.getState()).toMatchObject({ userIsVerified: false, userMemberTargets: 'student' });
  expect(identify.mock.calls).toEqual([[{ anonymousId: 'visitor', traits: undefined }]]);
  expect(setUser.mock.calls).toEqual([[], [expect.any(String)]]); // forgotten first
  expect(syncedMember()).toBe('visitor');
});

it('a member stays who they are when their token is renewed', async () => {
  await signIn('ada');
  await start();
  setUser.mockClear();
  act(() => useAuth0Store.setState({ accessToken: 'renewed' }));
  expect(useAuthStore.getState().userIsVerified).toBe(true);
  expect(setUser).not.toHaveBeenCalled();
});

it('knows of a status that was proved outside the app as soon as the member comes back', async () => {
  accounts.member = { ...ADA, state: 'Registered' };
  await signIn('ada');
  await start();
  accounts.member = ADA;
  act(() => happen('appstate', { state: 'active' }));
  await settle();
  expect(useAuthStore.getState().userIsVerified).toBe(true);
});

it('tells the services anew who it is when the same member comes back', async () => {
  await signIn('ada');
  await start();
  queryClient.removeQueries({ queryKey: queryKeyFactory.cookies.tid() });
  apiClient.defaults.adapter = neverAnswer;
  await act(clearCredentials);
  setUser.mockClear();
  await act(() => signIn('ada'));
  expect(setUser).toHaveBeenCalledTimes(1);
});

it('does nothing before it is known who is signed in, nor with the account of somebody else', async () => {
  await signIn('ben');
  expect((await start({ isAuthReady: false })).syncedMember()).toBe(false);
  expect(identify).not.toHaveBeenCalled();
  const { syncedMember } = await start();
  expect(syncedMember()).toBe('id-ben');
  expect(useAuthStore.getState().userIsVerified).toBe(false);
  expect(identify.mock.calls).toEqual([[{ userId: 'id-ben', traits: undefined }]]);
});

it.each<[string, Partial<MemberAccount>, string | null, string | undefined, [string, string]]>([
  ['a visitor gets their own', { regionCode: 'FR', cultureCode: 'fr-FR' }, null, undefined, ['FR', 'fr-FR']],
  [
    'a visitor from elsewhere gets the phone’s',
    { regionCode: 'NO', cultureCode: 'nb-NO' },
    null,
    undefined,
    ['DE', 'de-DE'],
  ],
  ['a visitor keeps what they picked', {}, null, 'IT', ['IT', 'it-IT']],
  [
    'a member whose account has none keeps the one at hand',
    { regionCode: null as never },
    'ada',
    'IT',
    ['IT', 'it-IT'],
  ],
  ['a member gets their own, wherever it is', { regionCode: 'NO', cultureCode: 'nb-NO' }, 'ada', 'IT', ['NO', 'nb-NO']],
])('region: %s', async (_, account, member, picked, [region, locale]) => {
  accounts = { visitor: { ...VISITOR, ...account }, member: { ...ADA, ...account } };
  if (member) await signIn(member);
  if (picked) updateMemberRegion(picked);
  await restart(useAuthStore);
  await start();
  expect(useAuthStore.getState()).toMatchObject({ userRegion: region, userLocale: locale });
});

it('region: the services hear of the one that a visitor has picked', async () => {
  updateMemberRegion('IT');
  await start();
  expect(identify.mock.lastCall?.[0].traits?.region).toBe('IT');
  expect(identifyForFlags.mock.lastCall?.[0].attributes).toMatchObject({ regionCode: 'IT' });
});

it('region: a visitor after a member gets their own, whatever somebody picked before', async () => {
  accounts.member = { ...ADA, regionCode: 'DE', cultureCode: 'de-DE' };
  updateMemberRegion('IT');
  await signIn('ada');
  await start();
  expect(useAuthStore.getState().userRegion).toBe('DE');
  await act(clearCredentials);
  await settle();
  expect(useAuthStore.getState().userRegion).toBe('GB');
});

it.each([
  ['keeps them while the status is the old one', { state: 'Expired' }, true],
  ['forgets them once the status is new', { state: 'Verified', expires: '2027-09-30T00:00:00Z' }, false],
  ['keeps them for a graduate', { state: 'Verified', isGraduate: true, expires: '2027-09-30T00:00:00Z' }, true],
])('what a member has answered about their status: %s', async (_, change, isKept) => {
  accounts.member = { ...ADA, state: 'Expired', isGraduate: false, expires: '2026-09-30T00:00:00Z' };
  await signIn('ada');
  await start();
  await seeAccount();
  const answers = { expiryAlertsDisabled: true, hasUserBecomeStuck: true, hasSeenGraduateFakeDoorModal: true };
  useMemberScopedGraduatedModalStore.setState(answers);
  accounts.member = { ...accounts.member, ...change };
  await seeAccount();
  await settle();
  const nothing = { expiryAlertsDisabled: false, hasUserBecomeStuck: false, hasSeenGraduateFakeDoorModal: false };
  expect(useMemberScopedGraduatedModalStore.getState()).toMatchObject(isKept ? answers : nothing);
  expect(identifyForFlags.mock.lastCall?.[0].attributes).toMatchObject({ state: change.state });
});

it('a service that fails harms neither the others nor the app', async () => {
  identifyForFlags.mockRejectedValue(new Error('offline'));
  jest.mocked(getLocales).mockReturnValueOnce([{ regionCode: 'NO' } as Locale]);
  accounts.visitor = { ...VISITOR, regionCode: 'NO' };
  const { syncedMember } = await start();
  expect(syncedMember()).toBe('visitor');
  expect(useAuthStore.getState().userRegion).toBe('GB');
});
