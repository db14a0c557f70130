import { waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { renderScreen } from '@/testing/renderScreen';
import { aPartner } from '@/testing/services';
import { WEB_BASE_URL } from '@/config';
import { webViewHref } from '@/links';
import { steer } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { ApplePayScreen } from './ApplePayScreen';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const replace = jest.spyOn(router, 'replace').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

it.each([
  ['with its brand', aPartner(1), aPartner(1).id],
  ['without its brand', 404, undefined],
])('leads on to the campaign %s', async (_, brand, partnerId) => {
  steer({ flags: { 'apple-pay': true } });
  replace.mockClear();
  trackEvent.mockClear();
  await renderScreen(<ApplePayScreen />, { answers: { 'GET market/GB/partners/applepay': brand } });
  expect(replace.mock.calls).toEqual([['/self-hosted/apple-pay/android']]);
  const events = trackEvent.mock.calls.map(([event]) => event);
  expect(events.map((event) => [event.eventName, event.partnerId])).toEqual([['Flow Started', partnerId]]);
});

it('doesn’t wait for ever for a brand that only reports need', async () => {
  let answer = (_: number) => {};
  steer({ flags: { 'apple-pay': true } });
  replace.mockClear();
  const silence = () => new Promise<number>((resolve) => (answer = resolve));
  await renderScreen(<ApplePayScreen />, { answers: { 'GET market/GB/partners/applepay': silence }, held: 1 });
  await waitFor(() => expect(replace.mock.calls).toEqual([['/self-hosted/apple-pay/android']]));
  answer(404);
});

it('leads to the web site where the app has no page for it', async () => {
  steer({ flags: { 'apple-pay': false } });
  replace.mockClear();
  await renderScreen(<ApplePayScreen />);
  expect(replace).toHaveBeenLastCalledWith(webViewHref(`${WEB_BASE_URL}/GB/en-GB/apple-pay`));
});
