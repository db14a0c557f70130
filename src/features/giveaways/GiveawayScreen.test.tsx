import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';

import { WEB_BASE_URL } from '@/config';
import { useMemberScopedGiveawayEntryStore } from '@/data';
import { hrefToPath } from '@/links';
import { useAuthStore, useMemberScopedModalStore } from '@/member';
import { recorded, steer } from '@/platform/stand-in';
import { notificationService, segment } from '@/reporting';
import { aSecondLater } from '@/testing/aSecondLater';
import { AppFrame, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, serve, signIn, uuid } from '@/testing/services';

import { GiveawayScreen } from './GiveawayScreen';

const mockParams = { id: 'g1' };
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useIsFocused: () => true,
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => mockParams,
}));

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const replace = jest.spyOn(router, 'replace').mockImplementation(() => {});
const back = jest.spyOn(router, 'back').mockImplementation(() => {});
jest.spyOn(router, 'canGoBack').mockReturnValue(true);
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const ACCOUNT = 'GET account/account/member';
const ENTRIES = 'content/competitions/g1/entries';
const giveaway = {
  id: 'g1',
  partnerId: uuid('a', 1),
  headline: 'Win a year of coffee',
  checkBackHeader: 'You’re in',
  successfulHeader: 'You won',
  unsuccessfulHeader: 'Not this time',
  startDate: '2026-01-02T09:00:00Z',
  endDate: new Date(Date.now() + 86_400_000).toISOString(),
};
const world = {
  'GET content/giveaways/g1': giveaway,
  'GET market/GB/partners': [aPartner(1)],
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  [`GET ${ENTRIES}/id-ada`]: { status: 'Pending' },
  [`POST ${ENTRIES}`]: {},
};

const entries = () => useMemberScopedGiveawayEntryStore.getState().entries;
const open = (answers = {}, member: string | null = 'ada') => {
  useAuthStore.setState({ userIsVerified: member === 'ada' });
  return renderScreen(<GiveawayScreen />, { answers: { ...world, ...answers }, member: member ?? undefined });
};
const pressEnter = () => fireEvent.press(screen.getByText('Enter now'));

beforeEach(() => {
  jest.clearAllMocks();
  mockParams.id = 'g1';
  useMemberScopedModalStore.getState().closeModal();
  useMemberScopedGiveawayEntryStore.setState({ entries: [] });
});

/** Accepts the entry when it's told to. */
function slowEntry() {
  let accept = () => {};
  const answer = new Promise<object>((resolve) => (accept = () => resolve({})));
  return { answers: { [`POST ${ENTRIES}`]: () => answer }, accept: () => act(async () => accept()) };
}

it('enters a member once, however often they press, and shows the wait for the draw', async () => {
  const { answers, accept } = slowEntry();
  let tellPermission = () => {};
  const permission = new Promise<undefined>((resolve) => (tellPermission = () => resolve(undefined)));
  jest.spyOn(notificationService, 'getNotificationPermissionStatus').mockReturnValueOnce(permission);
  await open(answers);
  pressEnter();
  await settle(1);
  aSecondLater();
  fireEvent.press(screen.getByLabelText('Enter now'));
  await accept();
  await settle();
  expect(entries()).toEqual(['g1']);
  expect(screen.getByText('You’re in')).toBeTruthy();
  expect(announce.mock.calls).toEqual([['You’re in']]);
  expect(screen.queryByText('Enter now')).toBeNull();
  expect(requests.filter((request) => request.startsWith('POST'))).toHaveLength(1);

  await act(async () => tellPermission());
  expect(useMemberScopedModalStore.getState().modal).toBeUndefined();
  screen.unmount();
  expect(useMemberScopedModalStore.getState().modal).toBe('notification-opt-in');
});

it('asks for nothing more who gets notifications already', async () => {
  steer({ device: { push: 'granted' } });
  await open();
  pressEnter();
  await settle();
  screen.unmount();
  expect([entries(), useMemberScopedModalStore.getState().modal]).toEqual([['g1'], undefined]);
});

it.each([
  ['keeps an entry that is accepted after the screen has closed', 'ada', ['g1']],
  ['doesn’t give it to the next member', 'ben', []],
])('%s', async (_, memberThen, kept) => {
  const { answers, accept } = slowEntry();
  await open(answers);
  pressEnter();
  await settle(1);
  screen.unmount();
  signIn(memberThen);
  await accept();
  await settle();
  expect(entries()).toEqual(kept);
});

it.each([
  ['was refused', true],
  ['can’t be sent without reception', false],
])('says when an entry %s, and lets the member try again', async (_, isOnline) => {
  await open({ [`POST ${ENTRIES}`]: isOnline ? 409 : () => Promise.reject(new Error('Network Error')) });
  onlineManager.setOnline(isOnline);
  pressEnter();
  await settle();
  onlineManager.setOnline(true);
  fireEvent.press(screen.getByTestId('contact-us-button'));
  await settle();
  expect(recorded.at(-1)?.args).toEqual({ address: `${WEB_BASE_URL}/support` });
  expect(screen.getByText('Enter now')).toBeTruthy();
  expect(entries()).toEqual([]);
});

it('has nothing of another giveaway after a link from one to the other', async () => {
  const follow = async (id: string) => {
    mockParams.id = id;
    screen.rerender(<GiveawayScreen />);
    await settle();
  };
  const second = { ...giveaway, id: 'g2', headline: 'Win a bicycle' };
  const entry = 'GET content/competitions/g2/entries/id-ada';
  await open({ 'GET content/giveaways/g2': second, [entry]: { status: 'Pending' }, [`POST ${ENTRIES}`]: 409 });
  await follow('g2');
  await follow('g1');
  pressEnter();
  await settle();
  await follow('g2');
  expect(screen.getByText('Win a bicycle')).toBeTruthy();
  expect(screen.queryByTestId('contact-us-button')).toBeNull();
});

it.each([
  ['won', { status: 'Successful' }, {}, 'You won', ['g2']],
  ['over, but not decided', { status: 'Pending' }, { endDate: '2026-01-03T00:00:00Z' }, 'Not this time', ['g1', 'g2']],
])(
  'a giveaway that is %s keeps its entry as long as it may count, and others',
  async (_, status, fields, title, kept) => {
    useMemberScopedGiveawayEntryStore.setState({ entries: ['g1', 'g2'] });
    await open({ [`GET ${ENTRIES}/id-ada`]: status, 'GET content/giveaways/g1': { ...giveaway, ...fields } });
    expect(screen.getByText(title)).toBeTruthy();
    expect(entries()).toEqual(kept);
  },
);

it.each([
  ['a visitor', null, 'Join now', '/login'],
  ['a member who isn’t verified', 'ben', 'Verify your account', '/verify?action=verify'],
])('shows %s the way in', async (_, member, label, path) => {
  await open({ [ACCOUNT]: { id: 'id-ben', state: 'Registered' } }, member);
  fireEvent.press(screen.getByText(label));
  expect(hrefToPath(push.mock.lastCall?.[0] ?? '')).toBe(path);
});

it('asks nobody to verify whose account can’t be had, but lets them ask for it again', async () => {
  let account: number | object = 500;
  await open({ [ACCOUNT]: () => account, [`GET ${ENTRIES}/id-ben`]: { status: 'Pending' } }, 'ben');
  expect(screen.queryByText('Verify your account')).toBeNull();
  account = { id: 'id-ben', state: 'Verified' };
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  pressEnter();
  await settle();
  expect(screen.getByText('You’re in')).toBeTruthy();
});

it.each([
  ['ada', 'soon', /^0 entries.*Terms and conditionsBe 18Prize informationA machineNumber of prizes: 3.*closes: soon$/],
  [null, '2026-01-03T00:00:00Z', /closed: 01.02.2026 19:00:00/],
])('has the terms and the prize, for %s, also with a date that nobody can read: %s', async (member, endDate, text) => {
  const details = {
    termsAndConditions: 'Be 18',
    prizeDescription: 'A machine',
    numberOfWinners: '3',
    numberOfEntries: 0,
    endDate,
  };
  await open({ 'GET content/giveaways/g1': { ...giveaway, ...details } }, member);
  expect(screen.root).toHaveTextContent(text);
});

it('opens and closes its terms at a press on their title', async () => {
  await open({ 'GET content/giveaways/g1': { ...giveaway, termsAndConditions: 'Be 18' } });
  const pressTitle = () => fireEvent.press(screen.getByText('Terms and conditions'));
  expect(screen.queryByText('Be 18')).toBeNull();
  pressTitle();
  fireEvent(screen.getByText('Be 18'), 'layout', { nativeEvent: { layout: { height: 120 } } });
  await waitFor(() => expect(JSON.stringify(screen.toJSON())).toMatch(/"jestAnimatedStyle":{"value":{"height":120}}/));
  pressTitle();
  expect(screen.queryByText('Be 18')).toBeNull();
});

it.each([
  ['when editors say so', { additionalContentType: 'benefits' }],
  ['after a draw that is over', { endDate: '2026-01-03T00:00:00Z' }],
])('leads on to what else the brand has, %s', async (_, fields) => {
  const draws = ['g1', 'g2'].map((id) => aBenefit(0, { id, type: 'competition' }));
  await open({
    'GET content/giveaways/g1': { ...giveaway, ...fields },
    'GET feeds/GB/resolved-feeds/latest-benefits': { items: [aBenefit(1), ...draws] },
  });
  const cards = screen.getAllByText('Brand 1');
  cards.forEach((card) => fireEvent.press(card));
  expect(replace.mock.calls.map(([href]) => hrefToPath(href))).toEqual([
    `/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 1)}`,
    '/giveaways/g2',
  ]);
});

it('closes at a flick down, but not at a slow pull or a jerk, nor while the member scrolls back up', async () => {
  await open();
  const pull = async (translationY: number, velocityY: number) => {
    const { gesture } = screen.UNSAFE_getByType(GestureDetector).props as { gesture: PanGesture };
    if (gesture.config.enabled !== false) gesture.handlers.onEnd?.({ translationY, velocityY } as never, true);
    await settle();
    return back.mock.calls.length;
  };
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByText('Enter now'), { nativeEvent: { contentOffset: { y } } });
  expect([await pull(100, 100), await pull(10, 900)]).toEqual([0, 0]);
  scrollTo(300);
  expect(await pull(100, 900)).toBe(0);
  scrollTo(0);
  expect(await pull(100, 900)).toBe(1);
});

it.each([
  ['its cross', () => screen.getByLabelText('Close')],
  ['a press above it', () => screen.UNSAFE_getByProps({ accessible: false, focusable: false })],
])('is closed by %s when the service hangs, also with nothing beneath it', async (_, find) => {
  jest.mocked(router.canGoBack).mockReturnValueOnce(false);
  const dismissTo = jest.spyOn(router, 'dismissTo').mockImplementation(() => {});
  jest.useFakeTimers();
  serve({ ...world, 'GET content/giveaways/g1': () => new Promise<object>(() => {}) });
  render(<GiveawayScreen />, { wrapper: AppFrame });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  fireEvent.press(find());
  expect(dismissTo).toHaveBeenCalledWith('/');
});
