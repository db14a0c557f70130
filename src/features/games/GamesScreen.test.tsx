import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { refetchGetMemberAccount, useMemberScopedModalStore } from '@/member';
import { segment, usePrivacyStore } from '@/reporting';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { signIn } from '@/testing/services';

import { GamesScreen, GamesStack } from '.';

// The router decodes what stands in an address twice.
const GAME = '/games?campaignName=beans%2520%2526%2520co&title=Catch%2520it';
const ada = { id: '00000000-0000-4000-8000-000000000001', name: 'Ada & co', email: 'ada+1@example.org' };

const prompt = () => useMemberScopedModalStore.getState();
const webView = () => screen.queryByTestId('web-view');

beforeEach(() => prompt().closeModal());

/** Opens the game from the home tab. */
async function open(answer: object | number | (() => object), member: string | null = 'ada') {
  const app = await openRoute({ 'games/_layout': GamesStack, 'games/index': GamesScreen }, '/', {
    'GET account/account/member': answer,
  });
  await act(async () => signIn(member));
  await play();
  return app;
}

async function play(game = GAME) {
  act(() => router.push(game));
  await settleRoute();
}

it.each([
  ['a visitor is asked to sign in', { state: 'Anon' }, null, 'sign-in'],
  ['who has only registered is asked to verify', { ...ada, state: 'Registered' }, 'ada', 'verify'],
  ['whose status has ended is asked to verify anew', { ...ada, state: 'Expired' }, 'ada', 'reverify'],
  ['a member whose account can’t be had stays signed in', 500, 'ada', undefined],
])('%s, at each try', async (_, account, member, modal) => {
  const app = await open(account, member);
  for (let opening = 0; opening < 2; opening++) {
    expect([prompt().modal, prompt().returnHref]).toEqual([modal, modal && GAME]);
    expect(app.getPathname()).toBe(modal ? '/' : '/games');
    prompt().closeModal();
    await play();
  }
});

it('lets in who has just proved their status, though the account that it knows is older, and lets them play', async () => {
  let account: object = { ...ada, state: 'Registered' };
  await open(() => account);
  prompt().closeModal();

  account = { ...ada, state: 'Verified' };
  await play();
  expect(webView()).toBeTruthy();
  expect(prompt().modal).toBeUndefined();

  // Asked for anew, as after a dead spot.
  account = new Promise(() => {});
  void refetchGetMemberAccount();
  await settleRoute();
  expect(webView()).toBeTruthy();
});

it('goes by what it knows while the account hangs, but closes nothing that has opened above it', async () => {
  let account: object = { ...ada, state: 'Registered' };
  const app = await open(() => account);
  prompt().closeModal();

  account = new Promise(() => {});
  await play();
  act(() => router.push('/lists/summer'));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect([app.getPathname(), prompt().modal]).toEqual(['/lists/summer', undefined]);
  act(() => router.back());
  await settleRoute();
  expect([app.getPathname(), prompt().modal]).toEqual(['/', 'verify']);
});

it.each([
  [true, { id: 'AAAAAAAAAECAAAAAAAAAAQ==', name: 'Ada & co', email: 'ada+1@example.org' }],
  [false, { id: 'Anonymous', name: 'Anonymous', email: expect.stringMatching(/^anonymous@/) }],
])('the game learns who plays only if they allow it: %s', async (isAllowed, player) => {
  usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, playable: isAllowed } }));
  await open({ ...ada, state: 'Verified' });
  const address = new URL(webView()?.props.address);
  expect(address.pathname).toBe('/beans%20%26%20co');
  expect(Object.fromEntries(address.searchParams)).toMatchObject(player);
});

it.each(['/games', '/games?campaignName=.', '/games?campaignName=%252E%252E', '/games?campaignName=..%252F'])(
  '%s names no game: nobody learns of the member there, and none has started',
  async (address) => {
    await open({ ...ada, state: 'Verified' });
    const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
    await play(address);
    expect(screen.getByRole('header', { name: /went wrong/ })).toBeTruthy();
    expect(webView()).toBeNull();
    expect(trackEvent).not.toHaveBeenCalled();
    trackEvent.mockRestore();
  },
);

it('counts a game as played when it first leads back into the app', async () => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const app = await open({ ...ada, state: 'Verified' });
  expect(screen.getByText('Catch it')).toBeTruthy();
  const { shouldLoad } = webView()!.props;
  for (const list of ['summer', 'winter']) {
    act(() => void shouldLoad(`${WEB_BASE_URL}/GB/en-GB/lists/${list}`));
    expect(app.getPathname()).toBe(`/lists/${list}`);
  }
  const ends = trackEvent.mock.calls.filter(([{ eventName }]) => eventName === 'Flow Completed');
  expect(ends).toEqual([[expect.objectContaining({ linkDestination: '/lists/summer' })]]);
});
