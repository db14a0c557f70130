import { QueryObserver, onlineManager } from '@tanstack/react-query';
import { persistQueryClientSave } from '@tanstack/react-query-persist-client';

import { readableVersion } from '@/config';
import { clearCredentials, useAuth0Store } from '@/identity';
import { happen } from '@/platform/stand-in';
import { signIn } from '@/testing/members';

import { forgetAnswers, forgetWhoLeaves } from './forgetAnswers';
import {
  clientPersister,
  clientStorage,
  keepQueryClientCache,
  persistOptions,
  restoreQueryClientCache,
} from './persistence';
import { queryClient } from './queryClient';

jest.mock('@/platform/updates', () => ({ updates: { running: { updateId: 'update-7' } } }));

beforeAll(() => jest.useFakeTimers());
afterEach(() => queryClient.clear());

const PARTNERS = ['get-partners', 'GB'];
const partners = () => queryClient.getQueryData(PARTNERS);
const storedText = () => JSON.stringify(clientPersister.restoreClient());

async function restart(spoil = (text: string) => text) {
  const write = jest.spyOn(clientStorage, 'setItem').mockImplementation((name, text) => {
    write.mockRestore();
    clientStorage.setItem(name, spoil(text));
  });
  await persistQueryClientSave(persistOptions);
  queryClient.clear();
  restoreQueryClientCache();
}

it.each([
  ['a new version', 'what waits for the network', readableVersion, '0.9.0.1'],
  ['an update over the air', 'what was on its way', 'update-7', 'update-6'],
])('%s drops the answers, but sends %s, once', async (_, waiting, now, before) => {
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: () => new Promise(() => {}) });
  onlineManager.setOnline(waiting === 'what was on its way');
  const change = queryClient.getMutationCache().build(queryClient, { mutationKey: ['opt-out'] });
  void change.execute('ada');
  await jest.advanceTimersByTimeAsync(0);

  const send = jest.fn(async () => 'done');
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: send });
  await restart((text) => text.replace(now, before));
  expect(partners()).toBeUndefined();
  onlineManager.setOnline(true);
  await queryClient.resumePausedMutations();
  expect(send).toHaveBeenCalledTimes(1);
});

it('what came while the phone’s clock was ahead grows old all the same', async () => {
  const now = Date.now();
  jest.setSystemTime(now + 7 * 86_400_000);
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  jest.setSystemTime(now);
  await restart();
  expect(partners()).toEqual(['Larkfield']);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(queryClient.getQueryCache().find({ queryKey: PARTNERS })?.isStaleByTime(60_000)).toBe(true);
});

it('a restart brings back what was known before a dead spot, but nothing that names a member or was searched for', async () => {
  await signIn('ada');
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  queryClient.setQueryData(['get-member-account', {}], { state: 'Anon' });
  const secrets = [
    ['id-code', { isAuthenticated: 'auth0|ada' }],
    ['get-member-account', { isAuthenticated: 'auth0|ada' }],
    ['brand_search', 'GB', 'diabetes'],
  ];
  secrets.forEach((key) => queryClient.setQueryData(key, 'secret'));
  const queryFn = () => Promise.reject(new Error('no route'));
  await queryClient.fetchQuery({ queryKey: PARTNERS, queryFn, retry: false, staleTime: 0 }).catch(() => {});
  await restart();
  expect(partners()).toEqual(['Larkfield']);
  expect(queryClient.getQueryData(['get-member-account', {}])).toEqual({ state: 'Anon' });
  expect(secrets.map((key) => queryClient.getQueryData(key))).toEqual([undefined, undefined, undefined]);
});

it.each([
  ['yesterday’s cache', (text: string) => text.replace(/"timestamp":\d+/, `"timestamp":${Date.now() - 86_400_001}`)],
  ['a torn cache', (text: string) => text.slice(0, 50)],
])('%s is thrown away without a failure', async (_, spoil) => {
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  await restart(spoil);
  expect(partners()).toBeUndefined();
});

it('what no screen has wanted for a week leaves the phone, the rest stays, though there is no reception for days', async () => {
  const HOME = ['home'];
  const know = () => [PARTNERS, HOME].map((key) => queryClient.getQueryData(key));
  [PARTNERS, HOME].forEach((key) => queryClient.setQueryData(key, 'old'));
  await restart();
  for (let hours = 13; hours < 200; hours += 13) {
    const stop = keepQueryClientCache();
    const queryFn = () => new Promise(() => {});
    const leave = new QueryObserver(queryClient, { queryKey: HOME, queryFn }).subscribe(() => {});
    jest.setSystemTime(Date.now() + 13 * 3_600_000);
    happen('appstate', { state: 'background' });
    stop();
    leave();
    queryClient.clear();
    restoreQueryClientCache();
    expect(know()).toEqual([hours < 168 ? 'old' : undefined, 'old']);
  }
});

it.each(['', ', also on a full phone'])('after a crash the next start asks for everything anew%s', async (isFull) => {
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  await persistQueryClientSave(persistOptions);
  const write = jest.spyOn(clientStorage, 'setItem');
  if (isFull) write.mockImplementation(() => {});
  forgetAnswers();
  write.mockRestore();
  restoreQueryClientCache();
  expect(partners()).toBeUndefined();
});

it('an open screen hears of what comes after its answers were forgotten', async () => {
  let answer = 'old';
  const screen = new QueryObserver(queryClient, { queryKey: PARTNERS, queryFn: async () => answer });
  const leave = screen.subscribe(() => {});
  await jest.advanceTimersByTimeAsync(0);
  answer = 'new';
  forgetAnswers();
  await jest.advanceTimersByTimeAsync(0);
  expect(screen.getCurrentResult().data).toBe('new');
  queryClient.setQueryData(PARTNERS, 'changed');
  expect(screen.getCurrentResult().data).toBe('changed');
  leave();
});

it('what many answers bring is written once, in their first pause', async () => {
  const stop = keepQueryClientCache();
  const write = jest.spyOn(clientStorage, 'setItem');
  for (const number of [1, 2, 3, 4]) {
    queryClient.setQueryData(['get-partner', number], `Partner ${number}`);
    await jest.advanceTimersByTimeAsync(900);
  }
  expect(write).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(write).toHaveBeenCalledTimes(1);
  expect(storedText()).toContain('Partner 4');

  for (const number of [1, 2, 3, 4, 5, 6]) {
    queryClient.setQueryData(['get-partner', number], `Busy ${number}`);
    await jest.advanceTimersByTimeAsync(900);
  }
  expect(storedText()).toContain('Busy 6'); // no pause, but five seconds

  await jest.advanceTimersByTimeAsync(1000);
  write.mockClear();
  queryClient.setQueryData(['brand_search', 'GB', 'pizza'], 'not kept');
  const queryFn = () => Promise.reject(new Error('no route'));
  await queryClient.fetchQuery({ queryKey: ['get-partner', 1], queryFn, retry: false, staleTime: 0 }).catch(() => {});
  await jest.advanceTimersByTimeAsync(5000);
  expect(write).not.toHaveBeenCalled();
  write.mockRestore();

  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  happen('appstate', { state: 'background' });
  await jest.advanceTimersByTimeAsync(0);
  expect(storedText()).toContain('Larkfield');
  stop();
});

it('a change is kept while it waits for the network, and no longer: the next start would send it again', async () => {
  const stop = keepQueryClientCache();
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: async () => 'done' });
  onlineManager.setOnline(false);
  void queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: ['opt-out'] })
    .execute('ada');
  await jest.advanceTimersByTimeAsync(1000);
  expect(storedText()).toContain('opt-out');
  onlineManager.setOnline(true);
  await queryClient.resumePausedMutations();
  await jest.advanceTimersByTimeAsync(1000);
  expect(storedText()).not.toContain('opt-out');
  stop();
});

it('a member’s answers leave with the member, memory and device, and nobody else’s', async () => {
  const stop = forgetWhoLeaves();
  await signIn('ada');
  const saved = ['member-saved', { isAuthenticated: 'auth0|ada' }];
  queryClient.setQueryData(saved, ['Larkfield']);
  queryClient.setQueryData(['recommendations', 'GB', 'id-ada'], ['Larkfield']);
  queryClient.setQueryData(PARTNERS, ['Larkfield']);
  useAuth0Store.setState({ accessToken: 'renewed' });
  await restart();
  expect(queryClient.getQueryData(saved)).toEqual(['Larkfield']);
  const isFresh = (queryKey: unknown[]) => !queryClient.getQueryCache().find({ queryKey })?.isStaleByTime(60_000);
  expect([PARTNERS, saved].map(isFresh)).toEqual([true, false]); // a change may not have arrived
  expect(storedText()).toContain('id-ada');

  queryClient.setMutationDefaults(['opt-in'], { mutationFn: async () => 'done' });
  onlineManager.setOnline(false);
  const change = queryClient.getMutationCache().build(queryClient, { mutationKey: ['opt-in', 'auth0|ada'] });
  void change.execute('yes');
  await restart();
  expect(storedText()).toContain('opt-in');
  await clearCredentials();
  onlineManager.setOnline(true);
  expect(storedText()).not.toContain('ada');
  expect(queryClient.getQueryCache().getAll()).toHaveLength(1);
  expect(partners()).toEqual(['Larkfield']);

  queryClient.setQueryData(saved, ['Larkfield']); // a change that is taken back late
  await restart();
  expect(storedText()).not.toContain('ada');
  stop();
});
