import { act, fireEvent, screen } from '@testing-library/react-native';

import { useMemberScopedGiveawayEntryStore } from '@/data';
import { useCampaignRedirectOverrideStore } from '@/navigation';
import { cookieManager } from '@/network';
import { showAlert } from '@/platform/alert';
import { recorded, steer } from '@/platform/stand-in';
import { renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';

import { AccountSection } from './account/AccountSection';
import { CampaignsSection } from './CampaignsSection';
import { CookiesSection } from './CookiesSection';
import { GiveawaysSection } from './GiveawaysSection';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

// The sections lie in a screen of the router, which isn't drawn here.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const alerts = jest.mocked(showAlert);
const titles = () => alerts.mock.calls.map(([{ title }]) => title);
const copied = () => recorded.filter(({ service }) => service === 'clipboard').map(({ args }) => args);

async function press(text: string) {
  fireEvent.press(screen.getByText(text));
  await settle();
}

async function answerAlert(text: string) {
  act(() => alerts.mock.lastCall?.[0].buttons.find((button) => button.text === text)?.onPress?.());
  await settle();
}

beforeEach(() => {
  alerts.mockClear();
  recorded.splice(0);
  steer({ device: { clipboard: 'works' } });
});

const ACCOUNT = 'GET account/account/member';
const ELIGIBLE = 'GET account/v6.0/graduate/eligible';
const JOIN = 'POST account/v6.0/graduate/join';

it('copies a field of the account, and says so only when it was copied', async () => {
  const account = { id: 'sam', name: 'Sam', state: 'Registered', labels: ['a', 'b'], points: 0 };
  await renderScreen(<AccountSection />, { answers: { [ACCOUNT]: account }, member: 'sam' });
  await press('labels');
  await press('points');
  expect(copied()).toEqual([{ text: 'a,b' }]);
  expect(titles()).toEqual(['labels copied to clipboard']);
  steer({ device: { clipboard: 'fails' } });
  await press('Member data');
  expect(copied()).toContainEqual({ text: JSON.stringify(account) });
  expect(titles()).toHaveLength(1);
});

it.each([
  ['a graduate', { isGraduate: true }, { [ELIGIBLE]: { eligible: true } }, 'Member is already a graduate', 0],
  ['who isn’t eligible', {}, { [ELIGIBLE]: 409 }, 'Member is not eligible to become a grad', 0],
  ['an eligible student', {}, { [ELIGIBLE]: { eligible: true }, [JOIN]: {} }, 'Successfully joined Nexalume', 1],
  ['whom the service fails', {}, { [ELIGIBLE]: { eligible: true }, [JOIN]: 500 }, 'Error joining Nexalume', 1],
])('converts a student to a graduate: %s', async (_, account, answers, title, joins) => {
  await renderScreen(<AccountSection />, {
    answers: { [ACCOUNT]: { id: 'x', state: 'Verified', ...account }, ...answers },
    member: 'x',
  });
  await press('Convert Student Account to Graduate');
  expect(titles()).toEqual([title]);
  expect(requests.filter((request) => request === JOIN)).toHaveLength(joins);
});

it('shows cookies without what would open the member’s account', async () => {
  const values = { 'QX.TID': 'tid-1', queuedAuthRequest: 'secret', 'aws-waf-token': 'secret', PHPSESSION: 'secret' };
  for (const [name, value] of Object.entries(values))
    await cookieManager.set('https://quorvex.localhost', { name, value });
  await renderScreen(<CookiesSection />);
  for (const name of Object.keys(values)) {
    await press(name);
    await answerAlert('Copy');
  }
  expect(JSON.stringify([copied(), alerts.mock.calls])).not.toContain('secret');
  expect(copied()[0]).toEqual({ text: expect.stringContaining('"value":"tid-1"') });

  await press('Clear Cookies');
  expect(Object.keys(values).filter((name) => screen.queryByText(name))).toEqual(['QX.TID']);
});

it('removes the giveaway of the row, known to the service or not', async () => {
  const known = uuid('e', 1);
  await renderScreen(<GiveawaysSection />, {
    answers: {
      [`GET market/GB/benefits/${known}`]: aBenefit(1),
      [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
    },
    member: 'sam',
  });
  fireEvent.changeText(screen.getByLabelText('Giveaway id'), 'mistyped');
  await press('Add giveaway entry');
  act(() => useMemberScopedGiveawayEntryStore.getState().addGiveawayEntry(known));
  await settle();
  await press('2.');
  expect(alerts.mock.lastCall?.[0].message).toBe('Benefit 1');
  await press('1.');
  await answerAlert('Copy giveaway ID');
  expect(copied()).toEqual([]);
  await answerAlert('Remove entry');
  expect(useMemberScopedGiveawayEntryStore.getState().entries).toEqual([known]);
});

it('keeps the campaign that was picked when the picker closes, until none is picked', async () => {
  const docs = [null, { name: 'summer', internalName: null }]; // one that can’t be used, one without a title
  await renderScreen(<CampaignsSection />, { answers: { 'GET cms/api/campaignPages': { docs } } });
  const picker = screen.getByLabelText('Campaign redirect override');
  const override = () => useCampaignRedirectOverrideStore.getState().overriddenCampaignName;
  for (const [position, name] of [
    [1, 'summer'],
    [0, undefined],
  ] as const) {
    fireEvent(picker, 'select', { nativeEvent: { position } });
    fireEvent(picker, 'blur');
    expect(override()).toBe(name);
  }
});
