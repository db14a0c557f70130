import { render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { useMemberScopedModalStore } from '@/member';
import { segment, usePrivacyStore } from '@/reporting';
import { AppFrame, renderScreen, settle } from '@/testing/renderScreen';

import { GamesScreen } from './GamesScreen';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  Stack: { Screen: () => null },
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => ({ campaignName: 'beans & co', title: 'Catch it' }),
}));

jest.spyOn(router, 'canGoBack').mockReturnValue(true);
const back = jest.spyOn(router, 'back').mockImplementation(() => {});

// The router decodes what stands in an address twice.
const BACK = '/games?campaignName=beans%2520%2526%2520co&title=Catch%2520it';
const ACCOUNT = 'GET account/account/member';
const ada = { id: '00000000-0000-4000-8000-000000000001', name: 'Ada & co', email: 'ada+1@example.org' };
const open = (answer: object | number | (() => object), member?: string) =>
  renderScreen(<GamesScreen />, { answers: { [ACCOUNT]: answer }, member });

beforeEach(() => {
  back.mockClear();
  useMemberScopedModalStore.getState().closeModal();
});

it.each([
  ['a visitor is asked to sign in', { state: 'Anon' }, undefined, 'sign-in'],
  ['who has only registered is asked to verify', { ...ada, state: 'Registered' }, 'ada', 'verify'],
  ['whose status has ended is asked to verify anew', { ...ada, state: 'Expired' }, 'ada', 'reverify'],
  ['a member whose account can’t be had stays signed in', 500, 'ada', undefined],
])('%s, at each try', async (_, account, member, modal) => {
  for (let opening = 0; opening < 2; opening++) {
    await open(account, member);
    const prompt = useMemberScopedModalStore.getState();
    expect([prompt.modal, prompt.returnHref]).toEqual([modal, modal && BACK]);
    useMemberScopedModalStore.getState().closeModal();
    screen.unmount();
  }
  expect(back).toHaveBeenCalledTimes(modal ? 2 : 0);
});

it('lets in who has just proved their status, though the account that it knows is older', async () => {
  let state = 'Registered';
  await open(() => ({ ...ada, state }), 'ada');
  useMemberScopedModalStore.getState().closeModal();
  screen.unmount();

  state = 'Verified';
  render(<GamesScreen />, { wrapper: AppFrame });
  await settle();
  expect(screen.getByTestId('web-view')).toBeTruthy();
  expect(useMemberScopedModalStore.getState().modal).toBeUndefined();
});

it.each([
  [true, 'Ada & co', 'ada+1@example.org'],
  [false, 'Anonymous', expect.stringMatching(/^anonymous@/)],
])('the game learns who plays only if they allow it: %s', async (isAllowed, name, email) => {
  usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, playable: isAllowed } }));
  await open({ ...ada, state: 'Verified' }, 'ada');
  const address = new URL(screen.getByTestId('web-view').props.address);
  expect(address.pathname).toBe('/beans%20%26%20co');
  expect(Object.fromEntries(address.searchParams)).toMatchObject({ name, email });
});

it('counts a game as played when it first leads back into the app', async () => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const push = jest.spyOn(router, 'push').mockImplementation(() => {});
  await open({ ...ada, state: 'Verified' }, 'ada');
  const { shouldLoad } = screen.getByTestId('web-view').props;
  for (const list of ['summer', 'winter']) shouldLoad(`${WEB_BASE_URL}/GB/en-GB/lists/${list}`);
  expect(push).toHaveBeenCalledTimes(2);
  const ends = trackEvent.mock.calls.filter(([{ eventName }]) => eventName === 'Flow Completed');
  expect(ends).toEqual([[expect.objectContaining({ linkDestination: '/lists/summer' })]]);
});
