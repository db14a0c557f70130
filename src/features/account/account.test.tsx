import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Switch } from 'react-native';

import { registerEmailPreferences } from '@/data';
import { hrefToPath } from '@/links';
import { useAuthStore, useSearchStore } from '@/member';
import { segment } from '@/reporting';
import { renderScreen, settle } from '@/testing/renderScreen';
import { sent } from '@/testing/services';

import { LegalScreen } from './legal/LegalScreen';
import { MyQuorvexScreen } from './MyQuorvexScreen';
import { CommunicationPreferencesScreen } from './settings/CommunicationPreferencesScreen';
import { SettingsScreen } from './settings/SettingsScreen';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const mockParams: { action?: string } = {};
const mockNavigation = { setParams: jest.fn() };

// The screens lie in a stack of the router, which isn't drawn here.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => mockParams,
  useNavigation: () => mockNavigation,
}));

const ACCOUNT = 'GET account/account/member';
const ada = { id: 'ada', name: 'Ada', state: 'Verified', regionCode: 'US', cultureCode: 'en-US', emailOptIn: true };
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

it('shows the law of the account, or of the region that a visitor has picked', async () => {
  await renderScreen(<LegalScreen />, { answers: { [ACCOUNT]: ada }, member: 'ada' });
  const openTerms = () => {
    fireEvent.press(screen.getByText('Terms of service'));
    return decodeURIComponent(hrefToPath(push.mock.lastCall?.[0] ?? '/').replaceAll('%25', '%'));
  };
  expect(openTerms()).toMatch(/\/US\/en-US\/terms-of-service/);
  screen.unmount();

  useAuthStore.setState({ userRegion: 'DE', userLocale: 'de-DE', userRegionOverridden: true });
  await renderScreen(<LegalScreen />, { answers: { [ACCOUNT]: { ...ada, state: 'Anon' } } });
  expect(openTerms()).toMatch(/\/DE\/de-DE\/terms-of-service/);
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
