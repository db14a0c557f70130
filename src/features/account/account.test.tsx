import { onlineManager } from '@tanstack/react-query';
import { persistQueryClientSave } from '@tanstack/react-query-persist-client';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo, RefreshControl, Switch } from 'react-native';

import { registerEmailPreferences } from '@/data';
import { Spinner } from '@/design-system';
import { IdCard } from '@/features/id-card';
import { useAuth0Store } from '@/identity';
import { hrefToPath, toRouteParam } from '@/links';
import { refetchGetMemberAccount, useAuthStore, useMemberScopedGraduatedModalStore, useSearchStore } from '@/member';
import { queryClient } from '@/network';
import { clientPersister, persistOptions } from '@/network/queries/persistence';
import { cookieStore } from '@/platform/cookies';
import { happen, recorded, steer } from '@/platform/stand-in';
import { segment, usePrivacyStore } from '@/reporting';
import { renderScreen, settle } from '@/testing/renderScreen';
import { sent, signIn } from '@/testing/services';

import { LegalScreen } from './legal/LegalScreen';
import { MyQuorvexScreen } from './MyQuorvexScreen';
import { PdfViewScreen } from './pdf/PdfViewScreen';
import { CacheSettingsScreen } from './settings/CacheSettingsScreen';
import { CommunicationPreferencesScreen } from './settings/CommunicationPreferencesScreen';
import { SettingsScreen } from './settings/SettingsScreen';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

// The screens lie in a stack of the router, which isn't drawn here.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => ({ route: 'https://law.example/a.pdf' }),
  useNavigation: () => ({}),
}));

const ACCOUNT = 'GET account/account/member';
const ada = { id: 'ada', name: 'Ada', state: 'Verified', regionCode: 'US', cultureCode: 'en-US', emailOptIn: true };
const ACCOUNT_TAB = '/(main)/(tabs)/my-quorvex';
const CALIFORNIA = 'California privacy notice (CCPA)';
const DAY_MS = 86_400_000;
const TROUBLE = /small problem/;
const pushed = () => hrefToPath(push.mock.lastCall?.[0] ?? '');
const press = (text: string) => fireEvent.press(screen.getByText(text));
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

beforeAll(registerEmailPreferences);

afterEach(() => onlineManager.setOnline(true));
beforeEach(() => {
  push.mockClear();
  trackEvent.mockClear();
  recorded.splice(0);
  useMemberScopedGraduatedModalStore.getState().clear();
});

it.each([
  ['a visitor is invited to join', {}, undefined, ['Start saving now']],
  ['a member is not', { [ACCOUNT]: ada }, 'ada', ['Log out']],
  ['nor one whose account can’t be had', { [ACCOUNT]: 500 }, 'ada', ['Log out', TROUBLE]],
  ['nor one in a dead spot', undefined, 'ada', ['Log out', TROUBLE]],
])('%s', async (_, answers, member, seen) => {
  onlineManager.setOnline(answers !== undefined);
  await renderScreen(<MyQuorvexScreen />, { answers, member });
  expect(['Start saving now', 'Log out', TROUBLE].filter(shows)).toEqual(seen);
});

it.each([
  ['pulls the page', () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh()],
  ['tries again', () => press('Try again')],
])('says that the account can’t be had until it comes, and waits with whoever %s', async (_, ask) => {
  let answer: number | object = 500;
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: () => answer }, member: 'ada' });
  answer = new Promise(() => {});
  const isWaiting = () => [shows(TROUBLE), screen.UNSAFE_queryByType(Spinner) !== null];
  act(() => void refetchGetMemberAccount()); // as it happens by itself
  await settle(1);
  expect(isWaiting()).toEqual([true, false]);
  act(ask);
  await settle(1);
  expect(isWaiting()).toEqual([false, true]);
});

it('tells a member whom the phone can’t forget', async () => {
  const keep = jest.spyOn(cookieStore, 'clear').mockRejectedValueOnce(new Error('broken'));
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: ada }, member: 'ada' });
  fireEvent.press(screen.getByText('Log out'));
  await settle();
  expect(JSON.stringify(recorded.filter(({ service }) => service === 'alert'))).toMatch(/small problem/);
  expect(trackEvent).not.toHaveBeenCalledWith(expect.objectContaining({ eventName: 'Logged Out' }));
  keep.mockRestore();
});

it.each([null, 'ben'])('shows whoever comes next nothing of the last member: %s', async (next) => {
  let account: object = ada;
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: () => account }, member: 'ada' });
  expect(screen.UNSAFE_getByType(IdCard).props.name).toBe('Ada');
  account = new Promise(() => {});
  act(() => signIn(next));
  await settle(1);
  expect(screen.UNSAFE_queryByType(IdCard)).toBeNull();
  expect(shows(TROUBLE)).toBe(false);
});

it('keeps the card in sight when the account can’t be had anew', async () => {
  let account: object | number = ada;
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: () => account }, member: 'ada' });
  account = 500;
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await settle();
  expect(screen.UNSAFE_getByType(IdCard).props.name).toBe('Ada');
});

it('brings a visitor back to their card after signing in', async () => {
  await renderScreen(<MyQuorvexScreen />);
  press('Start saving now');
  expect(decodeURIComponent(pushed())).toBe(`/login?returnHref=${toRouteParam(ACCOUNT_TAB)}`);
});

it.each([
  ['who has only registered', { state: 'Registered' }, 'Complete verification', '/verify?action=verify'],
  ['whose status has ended', { state: 'Expired' }, 'Verify now', '/verify?action=reverify'],
  ['a graduate', { isGraduate: true }, 'Change status', '/status-selection'],
  ['who looks for a code', {}, 'Browse student deals', '/search'],
  [
    'who wants an app of their own',
    {},
    'Personalise the app',
    `/onboarding-journey?action=personalize-app&returnHref=${encodeURIComponent(toRouteParam('/my-quorvex'))}`,
  ],
])('shows the way on to a member: %s', async (_, status, label, path) => {
  steer({ flags: { OnboardingFlowExistingUsers: true } });
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: { ...ada, ...status } }, member: 'ada' });
  press(label);
  expect(pushed()).toBe(path);
  expect(shows('Personalise the app')).toBe(!('state' in status));
  act(() => steer({ flags: { OnboardingFlowExistingUsers: false } }));
  expect(shows('Personalise the app')).toBe(false);
});

const [DAYS_LEFT, WILL_GRADUATE] = [/^Days left on your student status: \d+$/, /automatically switch to graduate/];
const [PROVE, CHANGE, KEEP_SAVING] = ['Re-verify as a student', 'Change status', 'Keep saving after you graduate'];

it.each<[string, number, { graduates?: boolean; isDecided?: boolean }, (string | RegExp)[]]>([
  ['whose last day has passed', -1, {}, [DAYS_LEFT, PROVE, KEEP_SAVING]],
  ['who can’t become a graduate here', -1, { graduates: false }, [DAYS_LEFT, PROVE]],
  ['who will become a graduate', -1, { isDecided: true }, [WILL_GRADUATE, CHANGE, KEEP_SAVING]],
  ['with time left', 2400, {}, []],
])('tells a student %s what they can do', async (_, hoursLeft, { graduates = true, isDecided = false }, seen) => {
  steer({ flags: { 'lifecycle-management': true, graduates } });
  const expires = new Date(Date.now() + hoursLeft * 3_600_000).toISOString();
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: { ...ada, expires } }, member: 'ada' });
  const { setExpiryAlertsDisabled } = useMemberScopedGraduatedModalStore.getState();
  act(() => setExpiryAlertsDisabled(isDecided));
  expect([DAYS_LEFT, WILL_GRADUATE, PROVE, CHANGE, KEEP_SAVING].filter(shows)).toEqual(seen);
  if (seen.includes(KEEP_SAVING)) press(KEEP_SAVING);
  expect(useMemberScopedGraduatedModalStore.getState().showWillBecomeGradModal).toBe(seen.includes(KEEP_SAVING));
});

it('counts the last days also where the app is never closed', async () => {
  steer({ flags: { 'lifecycle-management': true } });
  const expires = new Date(Date.now() + 3.5 * DAY_MS).toISOString();
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: { ...ada, expires } }, member: 'ada' });
  expect(shows('Days left on your student status: 3')).toBe(true);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * DAY_MS);
  act(() => happen('appstate', { state: 'active' }));
  clock.mockRestore();
  expect(shows('Days left on your student status: 1')).toBe(true);
});

it.each([
  ['sam@quorvex.example', '', 'Sam', true],
  ['sam@example.org', 'Samuel', 'Samuel', false],
])('the sign-in tells who is staff, and a name if the account has none: %s', async (email, known, name, isStaff) => {
  const account = { ...ada, name: known, photoUrl: 'https://img.example/old.jpg', photoIsSet: false };
  useAuth0Store.setState({ user: { sub: 'sam', name: 'Sam', email } });
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: account }, member: 'sam' });
  expect(screen.UNSAFE_getByType(IdCard).props).toMatchObject({ name, avatar: undefined });
  expect(shows('Debug Menu')).toBe(isStaff);
});

it('shows the law of the account, or of the region that a visitor has picked', async () => {
  await renderScreen(<LegalScreen />, { answers: { [ACCOUNT]: ada }, member: 'ada' });
  const openTerms = () => {
    press('Terms of service');
    return decodeURIComponent(pushed().replaceAll('%25', '%'));
  };
  expect(openTerms()).toMatch(/\/US\/en-US\/terms-of-service/);
  expect(shows(CALIFORNIA)).toBe(true);
  screen.unmount();

  useAuthStore.setState({ userRegion: 'DE', userLocale: 'de-DE', userRegionOverridden: true });
  await renderScreen(<LegalScreen />, { answers: { [ACCOUNT]: { ...ada, state: 'Anon' } } });
  expect(openTerms()).toMatch(/\/DE\/de-DE\/terms-of-service/);
  expect(shows(CALIFORNIA)).toBe(false);
  press('Advertising disclosure');
  expect(pushed()).toMatch(/ad-disclosure.*de-DE/);
  screen.unmount();

  useAuthStore.setState({ userRegionOverridden: false });
  await renderScreen(<LegalScreen />, { answers: { [ACCOUNT]: { ...ada, regionCode: '', cultureCode: '' } } });
  expect(openTerms()).toMatch(/\/DE\/de-DE\/terms-of-service/);
});

it('moves a visitor to another region only after a choice', async () => {
  const regionNow = () => useAuthStore.getState().userRegion;
  useAuthStore.setState({ userRegion: 'GB', userRegionOverridden: false });
  useSearchStore.setState({ searchTerms: [{ id: '1', title: 'Shoes' }] });
  await renderScreen(<SettingsScreen />);
  const picker = screen.getByLabelText('Region of study');
  const regions: string[] = picker.props.items.map(({ label }: { label: string }) => label);
  const shown = () => regions[screen.getByLabelText('Region of study').props.selected];
  fireEvent(picker, 'blur');
  expect([regionNow(), useSearchStore.getState().searchTerms.length]).toEqual(['GB', 1]);
  expect(shown()).toBe('United Kingdom');

  fireEvent(picker, 'select', { nativeEvent: { position: regions.indexOf('New Zealand') } });
  expect([regionNow(), shown()]).toEqual(['GB', 'New Zealand']);
  act(() => {
    fireEvent(picker, 'select', { nativeEvent: { position: regions.indexOf('Ireland') } });
    fireEvent(picker, 'blur'); // before the screen has drawn the choice
  });
  expect([regionNow(), useSearchStore.getState().searchTerms.length]).toEqual(['IE', 0]);
});

it.each([
  ['a visitor the region', undefined, { region: true, account: false }],
  ['a member their account', 'ada', { region: false, account: true }],
])('leaves to %s', async (_, member, seen) => {
  await renderScreen(<SettingsScreen />, { member });
  expect({ region: shows('Region of study'), account: shows('Delete account') }).toEqual(seen);
});

it('lets whoever has allowed something change their mind', async () => {
  const { setAppTrackingGranted, clear } = usePrivacyStore.getState();
  setAppTrackingGranted(true);
  steer({ device: { consent: true } });
  await renderScreen(<SettingsScreen />);
  press('Privacy settings');
  await settle();
  expect(recorded.map(({ call }) => call)).toContain('banner shown');
  clear();
});

it('clears what the app and the device know, but no change that waits for the network', async () => {
  const [answers, changes] = [queryClient.getQueryCache(), queryClient.getMutationCache()];
  await renderScreen(<CacheSettingsScreen />);
  onlineManager.setOnline(false);
  queryClient.setMutationDefaults(['opt-out'], { mutationFn: async () => {} }); // as the next start needs it
  void changes.build(queryClient, { mutationKey: ['opt-out'] }).execute('ada');
  queryClient.setQueryData(['get-partners', 'GB'], ['Larkfield']);
  await persistQueryClientSave(persistOptions);
  press('Clear cache');
  const stored = (await clientPersister.restoreClient())?.clientState;
  const left = {
    answers: [answers.getAll().length, stored?.queries.length],
    changes: [changes.getAll().length, stored?.mutations.length],
  };
  queryClient.clear();
  onlineManager.setOnline(true);
  expect(left).toEqual({ answers: [0, 0], changes: [1, 1] });
});

it.each([
  ['takes e-mails off', 200, false, 0],
  ['puts the switch back when the service refuses, and says so', 400, true, 1],
])('%s', async (_, answer, isOn, timesSaid) => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear();
  let account = ada;
  await renderScreen(<CommunicationPreferencesScreen />, {
    answers: {
      [ACCOUNT]: () => account,
      'POST account/v6.0/account/update-email-settings': () => {
        if (answer === 200) account = { ...ada, emailOptIn: false };
        return answer === 200 ? {} : answer;
      },
    },
    member: 'ada',
  });
  fireEvent(screen.getByLabelText('Emails'), 'valueChange', false);
  await settle();
  expect(sent.some(({ data }) => data === '{"EmailOptIn":false}')).toBe(true);
  expect(screen.UNSAFE_getByType(Switch).props.value).toBe(isOn);
  expect(say).toHaveBeenCalledTimes(timesSaid);
});

it('offers the e-mail switch once the account is there, as the account has it', async () => {
  let tell = () => {};
  const isTold = new Promise<void>((resolve) => (tell = resolve));
  const answers = { [ACCOUNT]: () => isTold.then(() => ada) };
  await renderScreen(<CommunicationPreferencesScreen />, { answers, member: 'ada', held: 1 });
  expect(screen.UNSAFE_getByType(Switch).props.disabled).toBe(true);
  tell();
  await settle();
  expect(screen.UNSAFE_getByType(Switch).props).toMatchObject({ disabled: false, value: true });

  onlineManager.setOnline(false);
  fireEvent(screen.getByLabelText('Emails'), 'valueChange', false);
  await settle(1); // a choice that waits for the network can be taken back
  expect(screen.UNSAFE_getByType(Switch).props).toMatchObject({ disabled: false, value: false });
  queryClient.clear();
  onlineManager.setOnline(true);
});

it.each([
  ['asks for pushes', 'undetermined', 'requestPushAuthorization'],
  ['leaves them to the system once it has asked', 'denied', 'openSettings'],
] as const)('%s', async (_, status, call) => {
  steer({ device: { push: status } });
  await renderScreen(<CommunicationPreferencesScreen />);
  recorded.splice(0);
  press('Push notifications');
  await settle();
  expect(recorded.map((done) => done.call).filter((done) => done !== 'read permission')).toEqual([call]);
});

describe('a document', () => {
  const ALL_PATIENCE_MS = 60_000;
  const document = () => screen.queryByTestId('pdf')?.props.accessibilityLabel;
  const isWaitedFor = () => screen.UNSAFE_queryByType(Spinner) !== null;
  const wait = () => act(() => jest.advanceTimersByTime(ALL_PATIENCE_MS));
  afterEach(() => void jest.useRealTimers());

  it.each([
    ['that can’t be read', () => fireEvent(screen.getByTestId('pdf'), 'error', new Error('offline'))],
    ['that doesn’t come', wait],
  ])('%s can be tried again, and stays once it’s there', async (_, fail) => {
    jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
    await renderScreen(<PdfViewScreen />);
    fail();
    expect([shows(TROUBLE), isWaitedFor()]).toEqual([true, false]);
    press('Try again');
    expect([document(), isWaitedFor()]).toEqual(['https://law.example/a.pdf', true]);
    fireEvent(screen.getByTestId('pdf'), 'ready');
    wait();
    expect([document(), isWaitedFor()]).toEqual(['https://law.example/a.pdf', false]);
  });

  it('that comes late, on a slow line, shows after all', async () => {
    jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
    await renderScreen(<PdfViewScreen />);
    wait();
    expect(shows(TROUBLE)).toBe(true);
    fireEvent(screen.getByTestId('pdf'), 'ready');
    expect(shows(TROUBLE)).toBe(false);
  });
});
