import { Stack } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { recorded, steer } from '@/platform/stand-in';
import { usePrivacyStore } from '@/reporting';
import { serve } from '@/testing/services';

import { RootLayout } from './RootLayout';

const calls = () => recorded.map(({ call }) => call);
const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));

const Root = () => <RootLayout />;
const Plain = () => <Stack />;

it.each([
  ['once the questions of privacy are answered', false, true],
  ['by the journey where there is one', true, false],
])('newcomers are asked about pushes %s', async (_, hasJourney, isAskedAtStart) => {
  usePrivacyStore.getState().clear();
  steer({ flags: { OnboardingFlow: hasJourney }, device: { consent: null } });
  serve({ 'GET account/account/member': { id: 'visitor', state: 'Anon' } });
  recorded.splice(0);
  renderRouter({ _layout: Root, '(main)/_layout': Plain, '(main)/index': () => null }, { initialUrl: '/' });
  await wait();
  expect(calls()).toContain('banner shown');
  expect(calls()).not.toContain('requestPushAuthorization');
  steer({ device: { consent: true } });
  await wait();
  expect(calls().includes('requestPushAuthorization')).toBe(isAskedAtStart);
  expect(calls()).toContain('setBadgeCount');
});
