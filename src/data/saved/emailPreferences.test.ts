/*
 * Runs the e-mail choice hook against a stubbed service and checks three things: what the account
 * shows, what was posted, and what outlives going offline, signing out or a restart. A choice goes
 * through the mutation defaults registered once before the tests, shows in the cached account at
 * once, and is then posted, held back or repeated. The tests steer the timing with promises they
 * resolve themselves, and read the posts back through choices(). A restart is played by
 * dehydrating the query client, clearing it and hydrating it again.
 */
import { dehydrate, hydrate, onlineManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { useAuth0Store } from '@/identity';
import { refetchGetMemberAccount, useGetMemberAccount } from '@/member';
import { queryClient } from '@/network';
import { happen } from '@/platform/stand-in';

import { renderData } from '@/testing/renderData';
import { settle } from '@/testing/renderScreen';
import { sent, serve, signIn } from '@/testing/services';
import { registerEmailPreferences, usePostMemberEmailPreferences } from './emailPreferences';

beforeAll(registerEmailPreferences);

const ACCOUNT = 'GET account/account/member';
const CHOICE = 'POST account/v6.0/account/update-email-settings';

/**
 * Waits for the account before handing out the hooks, so that a choice made next has a loaded
 * account to change.
 */
async function renderAccount() {
  signIn('ada');
  const { result } = renderData(() => ({
    account: useGetMemberAccount().data,
    choose: usePostMemberEmailPreferences(),
  }));
  await waitFor(() => expect(result.current.account).toBeDefined());
  return result;
}

it.each([
  ['accepted', {}, true],
  ['refused', 500, false],
])('a choice that is %s', async (_, answer, emailOptIn) => {
  // The answer is held until reply() is called. That leaves time to see the choice in the account
  // while the request is still open.
  let reply = () => {};
  const replied = new Promise<void>((resolve) => (reply = resolve));
  serve({
    [ACCOUNT]: { id: 'id-ada', state: 'Verified', emailOptIn: false, name: 'Ada' },
    [CHOICE]: () => replied.then(() => answer),
  });
  const result = await renderAccount();
  act(() => result.current.choose.mutate({ emailOptIn: true }));
  await waitFor(() => expect(result.current.account?.emailOptIn).toBe(true));
  reply();
  await waitFor(() => expect(result.current.choose.isPending).toBe(false));
  // The served account says false throughout, so the true after an accepted choice can't come from
  // the service. The name must still be there, as a choice changes one field and leaves the rest
  // of the account alone.
  await waitFor(() => expect(result.current.account).toMatchObject({ emailOptIn, name: 'Ada' }));
  expect(choices()).toEqual([[true, 'Bearer token']]);
});

it('an account that was asked for before a choice arrived doesn’t take its place', async () => {
  let held = false;
  const answers: (() => void)[] = [];
  // The answer is fixed when the request comes in, and only its delivery waits. An account asked
  // for while held is false thus says false, however late it's delivered.
  const later = <Answer>(answer: Answer) => new Promise<Answer>((resolve) => answers.push(() => resolve(answer)));
  serve({
    [ACCOUNT]: () => later({ id: 'id-ada', state: 'Verified', emailOptIn: held }),
    // The service holds the choice only once its answer is released, so account requests made
    // before that moment carry the old value.
    [CHOICE]: () => later({}).then((taken) => ((held = true), taken)),
  });
  const rendered = renderAccount();
  await waitFor(() => expect(answers).toHaveLength(1));
  answers[0]?.();
  const result = await rendered;
  act(() => result.current.choose.mutate({ emailOptIn: true }));
  await waitFor(() => expect(answers).toHaveLength(2));
  act(() => void refetchGetMemberAccount());
  await waitFor(() => expect(answers).toHaveLength(3));
  // Index 0 was the first account. Now come the choice (1), the outdated account asked for during
  // it (2), and the account that a settled choice may ask for (3). Each act lets follow-up
  // requests register before the next index is read, and the question mark allows for one that
  // never came.
  for (const index of [1, 2, 3]) await act(async () => answers[index]?.());
  await settle();
  expect(result.current.account?.emailOptIn).toBe(true);
});

/**
 * Pairs what was chosen with the token it was sent with, in the order of sending. The body is
 * already serialised at this point, hence the parsing.
 */
const choices = () =>
  sent
    .filter(({ method }) => method === 'post')
    .map(({ data, headers }) => [JSON.parse(data).EmailOptIn, headers.get('Authorization')]);

it('choices made offline show at once, and are sent later in their order, also by the next run of the app', async () => {
  let held = false;
  const answers: (() => void)[] = [];
  const answerEach = async () => {
    for (const count of [1, 2, 3]) {
      // Exactly one open request at a time shows that the choices wait for each other: sent side
      // by side, three would be open. Taking the answer out with pop() lets the next round wait
      // for the next request.
      await waitFor(() => expect(answers).toHaveLength(1));
      expect(choices()).toEqual(inOrder.slice(0, count));
      await act(async () => answers.pop()!());
    }
  };
  serve({
    [ACCOUNT]: () => ({ id: 'id-ada', state: 'Verified', emailOptIn: held }),
    [CHOICE]: ({ data }) =>
      new Promise<object>((resolve) => {
        answers.push(() => {
          held = JSON.parse(data).EmailOptIn;
          resolve({});
        });
      }),
  });
  const result = await renderAccount();
  // From here the mutations pause before their request, but onMutate still runs. So the account
  // follows each choice while nothing is posted.
  onlineManager.setOnline(false);
  const inOrder = [true, false, true].map((emailOptIn) => [emailOptIn, 'Bearer token']);
  for (const emailOptIn of [true, false, true]) {
    act(() => result.current.choose.mutate({ emailOptIn }));
    await waitFor(() => expect(result.current.account?.emailOptIn).toBe(emailOptIn));
  }
  // The round trip through JSON leaves plain data, as storage would. No function survives it, so
  // the restored choices depend on the defaults registered for their key.
  const stored = JSON.parse(JSON.stringify(dehydrate(queryClient)));
  expect(choices()).toEqual([]);
  act(() => onlineManager.setOnline(true));
  await answerEach();
  await waitFor(() => expect(result.current.choose.isSuccess).toBe(true));

  queryClient.clear();
  sent.length = 0;
  // The service forgets the choices of the first run. When the account still shows true after the
  // refetch below, that can only come from the choices that wait.
  held = false;
  hydrate(queryClient, stored);
  const nextRun = await renderAccount();
  await act(() => refetchGetMemberAccount()); // the start is faster than the choices
  await settle(3);
  expect(nextRun.current.account?.emailOptIn).toBe(true);
  // The client has been online since before the hydration, so no change of connection would wake
  // the restored choices.
  void queryClient.resumePausedMutations();
  await answerEach();
  await waitFor(() => expect(nextRun.current.account?.emailOptIn).toBe(true));
});

it.each([
  ['no network', AxiosError.ERR_NETWORK],
  ['no fresh token', 'AO_EXP'],
])('a choice that a start sends in a dead spot isn’t lost: there is %s', async (_, code) => {
  let isReached = false;
  serve({
    [ACCOUNT]: { id: 'id-ada', state: 'Verified', emailOptIn: false },
    [CHOICE]: () => {
      // Both codes count as not arrived, so the mutation tries again instead of failing.
      if (isReached) return {};
      throw new AxiosError('', code);
    },
  });
  const result = await renderAccount();
  act(() => result.current.choose.mutate({ emailOptIn: true }));
  await waitFor(() => expect(choices()).toHaveLength(1));
  // Going offline after the first failure makes the next attempt pause, which keeps the choice.
  // Staying online would use up the three retries.
  onlineManager.setOnline(false);
  await waitFor(() => expect(result.current.choose.isPaused).toBe(true));
  // Must come before going online, as the paused attempt is sent right then.
  isReached = true;
  act(() => onlineManager.setOnline(true));
  await waitFor(() => expect(result.current.choose.isSuccess).toBe(true));
  expect(result.current.account?.emailOptIn).toBe(true);
});

// The last column counts the posts so far after each of three sign-ins. The refusal is answered
// with 500 at the first, so it's sent again at the second, taken there, and not sent at the third:
// 1, 2, 2. In the other row the later consent removes the note of the unsent refusal, which leaves
// 0, 0, 0.
it.each([
  ['a refusal made offline is sent when its member signs in again, until it arrives', [true, false], [1, 2, 2]],
  ['a consent made offline leaves with its member', [false, true], [0, 0, 0]],
])('%s, and nobody else’s is touched', async (_, chosen, sentInAll) => {
  const answers = [500];
  serve({
    [ACCOUNT]: { id: 'id-ada', state: 'Verified', emailOptIn: !chosen[0] },
    [CHOICE]: () => answers.pop() ?? {},
  });
  const result = await renderAccount();
  onlineManager.setOnline(false);
  for (const emailOptIn of chosen) {
    act(() => result.current.choose.mutate({ emailOptIn }));
    await waitFor(() => expect(result.current.account?.emailOptIn).toBe(emailOptIn));
  }
  act(() => signIn(null));
  act(() => onlineManager.setOnline(true));
  act(() => signIn('ben'));
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  expect(choices()).toEqual([]);

  for (const count of sentInAll) {
    act(() => signIn(null));
    act(() => signIn('ada'));
    await waitFor(() => expect(queryClient.isMutating()).toBe(0));
    // Only refusals are expected, also in the row that began with a consent: a consent isn't sent
    // for a member who has left.
    expect(choices()).toEqual(Array(count).fill([false, 'Bearer token']));
  }
});

it('a refusal behind a slow consent outlasts a sign-out', async () => {
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  serve({
    [ACCOUNT]: { id: 'id-ada', state: 'Verified', emailOptIn: false },
    // Both choices wait for the same arrival. The refusal queues behind the consent, so it hasn't
    // been posted when the member signs out.
    [CHOICE]: () => arrival.then(() => ({})),
  });
  const result = await renderAccount();
  for (const emailOptIn of [true, false]) {
    act(() => result.current.choose.mutate({ emailOptIn }));
    await waitFor(() => expect(result.current.account?.emailOptIn).toBe(emailOptIn));
  }
  act(() => signIn(null));
  act(() => signIn('ada'));
  await act(async () => arrive());
  await settle();
  // A return to the app sends a refusal that is still noted as unsent. The exact list below proves
  // that it went out once, after the consent, and not a second time.
  act(() => happen('appstate', { state: 'active' }));
  await settle();
  expect(choices().map(([emailOptIn]) => emailOptIn)).toEqual([true, false]);
  expect(result.current.account?.emailOptIn).toBe(false);
});

it.each([
  ['made offline and sent by the next start', false, true],
  ['made offline and sent by the same run', false, false],
  ['on its way when the app was closed', true, true],
  ['made while the service is in trouble', true, false],
])('a refusal %s shows, and each start and return sends it until it’s taken', async (_, isOnline, isClosed) => {
  let held = true;
  // A request that never settles stands for one that was cut off by closing the app. 503 isn't
  // among the statuses that end a refusal, so the refusal stays unsent.
  let answer: () => object | number | Promise<object> = () => (isClosed ? new Promise<object>(() => {}) : 503);
  serve({
    [ACCOUNT]: () => ({ id: 'id-ada', state: 'Verified', emailOptIn: held }),
    [CHOICE]: () => answer(),
  });
  const result = await renderAccount();
  onlineManager.setOnline(isOnline);
  act(() => result.current.choose.mutate({ emailOptIn: false }));
  await waitFor(() => expect(result.current.account?.emailOptIn).toBe(false));

  async function restart() {
    const stored = JSON.parse(JSON.stringify(dehydrate(queryClient)));
    queryClient.clear();
    sent.length = 0;
    // No refusal is sent while loading. The sign-in in renderAccount() then ends it, and that
    // change is what makes a start send the refusal.
    useAuth0Store.setState({ isLoading: true });
    // Only the mutations are restored, so the account has to come from the service, which still
    // says true until the refusal is taken.
    hydrate(queryClient, { mutations: stored.mutations });
    act(() => onlineManager.setOnline(true));
    const next = await renderAccount(); // ends the loading
    void queryClient.resumePausedMutations();
    await settle();
    return next.current.account?.emailOptIn;
  }
  answer = () => 503;
  if (!isClosed) {
    act(() => onlineManager.setOnline(true));
    await settle();
    // One post has gone out by the first round, and each return adds one more. The service still
    // says true all along, so the false shown is the refusal laid over it.
    for (const count of [1, 2, 3]) {
      expect(result.current.account?.emailOptIn).toBe(false);
      expect(choices()).toEqual(Array(count).fill([false, 'Bearer token']));
      act(() => happen('appstate', { state: 'active' }));
      await settle();
    }
  }
  // The first restart meets 503 and the second is accepted. restart() empties the list of posts,
  // so one post is expected after each.
  for (const isTaken of [false, true]) {
    if (isTaken) answer = () => ((held = false), {});
    expect(await restart()).toBe(false);
    expect(choices()).toEqual([[false, 'Bearer token']]);
  }
  // With the refusal taken, nothing may cover the service's answer any more: a later consent made
  // elsewhere shows, and the next start posts nothing.
  held = true; // on the web site
  expect(await restart()).toBe(true);
  expect(choices()).toEqual([]);
});
