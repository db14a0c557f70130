import { onlineManager } from '@tanstack/react-query';
import { persistQueryClientSave } from '@tanstack/react-query-persist-client';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Switch } from 'react-native';

import { registerEmailPreferences } from '@/data';
import { IdCard } from '@/features/id-card';
import { useAuth0Store } from '@/identity';
import { hrefToPath, toRouteParam } from '@/links';
import { useAuthStore, useMemberScopedGraduatedModalStore, useSearchStore } from '@/member';
import { queryClient } from '@/network';
import { clientPersister, persistOptions } from '@/network/queries/persistence';
import { cookieStore } from '@/platform/cookies';
import { recorded, steer } from '@/platform/stand-in';
import { segment } from '@/reporting';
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
const pushed = () => hrefToPath(push.mock.lastCall?.[0] ?? '');
const press = (text: string) => fireEvent.press(screen.getByText(text));
const shows = (text: string) => screen.queryByText(text) !== null;

beforeAll(registerEmailPreferences);

beforeEach(() => {
  push.mockClear();
  trackEvent.mockClear();
});

it.each([
  ['a visitor is invited to join', {}, undefined, { join: true, 'Log out': false }],
  ['a member is not', { [ACCOUNT]: ada }, 'ada', { join: false, 'Log out': true }],
  ['nor one whose account can’t be had', { [ACCOUNT]: 500 }, 'ada', { join: false, 'Log out': true }],
])('%s', async (_, answers, member, seen) => {
  await renderScreen(<MyQuorvexScreen />, { answers, member });
  expect({ join: shows('Start saving now'), 'Log out': shows('Log out') }).toEqual(seen);
});

it('tells a member whom the phone can’t forget', async () => {
  const keep = jest.spyOn(cookieStore, 'clear').mockRejectedValueOnce(new Error('broken'));
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: ada }, member: 'ada' });
  fireEvent.press(screen.getByText('Log out'));
  await settle();
  expect(JSON.stringify(recorded.filter(({ service }) => service === 'alert'))).toMatch(/small problem/);
  expect(trackEvent).not.toHaveBeenCalledWith(expect.objectContaining({ name: 'Logged Out' }));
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
});

it('brings a visitor back to their card after signing in', async () => {
  await renderScreen(<MyQuorvexScreen />);
  press('Start saving now');
  expect(decodeURIComponent(pushed())).toBe(`/(onboarding)/login?returnHref=${toRouteParam(ACCOUNT_TAB)}`);
});

it.each([
  ['who has only registered', { state: 'Registered' }, 'Complete verification', '/verify?action=verify'],
  ['whose status has ended', { state: 'Expired' }, 'Verify now', '/verify?action=reverify'],
  ['a graduate', { isGraduate: true }, 'Change status', '/status-selection'],
])('helps with the status: %s', async (_, status, label, path) => {
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: { ...ada, ...status } }, member: 'ada' });
  press(label);
  expect(pushed()).toBe(path);
});

it('lets a student whose last day has passed go on as a graduate', async () => {
  steer({ flags: { 'lifecycle-management': true, graduates: true } });
  const expires = new Date(Date.now() - 3_600_000).toISOString();
  await renderScreen(<MyQuorvexScreen />, { answers: { [ACCOUNT]: { ...ada, expires } }, member: 'ada' });
  expect(shows('Days left on your student status: 0')).toBe(true);
  press('Keep saving after you graduate');
  expect(useMemberScopedGraduatedModalStore.getState().showWillBecomeGradModal).toBe(true);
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
});

it('moves a visitor to another region only after a choice', async () => {
  const regionNow = () => useAuthStore.getState().userRegion;
  useAuthStore.setState({ userRegion: 'GB', userRegionOverridden: false });
  useSearchStore.setState({ searchTerms: [{ id: '1', title: 'Shoes' }] });
  await renderScreen(<SettingsScreen />);
  const picker = screen.getByLabelText('Region of study');
  fireEvent(picker, 'blur');
  expect([regionNow(), useSearchStore.getState().searchTerms.length]).toEqual(['GB', 1]);

  fireEvent(picker, 'valueChange', 'NZ');
  expect(regionNow()).toBe('GB');
  fireEvent(picker, 'blur');
  expect([regionNow(), useSearchStore.getState().searchTerms.length]).toEqual(['NZ', 0]);
});

it('clears what the app and the device know, but no change that waits for the network', async () => {
  const [answers, changes] = [queryClient.getQueryCache(), queryClient.getMutationCache()];
  await renderScreen(<CacheSettingsScreen />);
  onlineManager.setOnline(false);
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
  ['takes e-mails off', 200, false],
  ['puts the switch back when the service refuses', 500, true],
])('%s', async (_, answer, isOn) => {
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
});

it('offers no e-mail switch to press before the account is there', async () => {
  await renderScreen(<CommunicationPreferencesScreen />, { answers: { [ACCOUNT]: 500 }, member: 'ada' });
  expect(screen.UNSAFE_getByType(Switch).props.disabled).toBe(true);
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

it('lets the member try a document again that didn’t come', async () => {
  await renderScreen(<PdfViewScreen />);
  fireEvent(screen.getByTestId('pdf'), 'error', new Error('offline'));
  press('Try again');
  expect(screen.getByTestId('pdf').props.accessibilityLabel).toBe('https://law.example/a.pdf');
});
