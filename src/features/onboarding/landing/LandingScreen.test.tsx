import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { ThemeProvider } from '@/design-system';
import { useAuth0Store } from '@/identity';
import { signIn } from '@/testing/members';
import { useOnboardingStore } from '@/member';
import { Exponea } from '@/reporting';

import { LandingScreen } from './LandingScreen';

const anonymizeCustomer = jest.spyOn(Exponea, 'anonymizeCustomer').mockResolvedValue();

const run = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(50);
  });

let app: ReturnType<typeof renderRouter>;

async function start() {
  app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack />
        </ThemeProvider>
      ),
      '(main)/index': () => <Text>Home</Text>,
      '(onboarding)/_layout': () => <Stack initialRouteName="landing" />,
      '(onboarding)/landing': LandingScreen,
      '(onboarding)/login': () => <Text>Sign in</Text>,
    },
    { initialUrl: '/landing' },
  );
  await run(() => {});
}

beforeEach(() => useOnboardingStore.getState()._DANGEROUSLY_clear());

it.each([
  ['start-saving-button', '/login'],
  ['explore-button', '/'],
])('%s leads on to %s, and nothing leads back here', async (button, path) => {
  await start();
  await run(() => fireEvent.press(screen.getByTestId(button)));
  expect(app.getPathname()).toBe(path);
  expect(useOnboardingStore.getState().isLandingScreenActioned).toBe(true);
  if (router.canGoBack()) await run(() => router.back());
  expect(app.getPathname()).toBe('/');
});

it('forgets a member who was signed in, and has the marketing platform do so once', async () => {
  await signIn('ada');
  anonymizeCustomer.mockClear().mockRejectedValueOnce(new Error('offline'));
  await start();
  expect(useAuth0Store.getState().quorvex_id).toBeNull();
  expect(useOnboardingStore.getState().hasUnAuthenticatedUserBeenAnonymized).toBe(false);
  for (const times of [2, 2]) {
    app.unmount();
    await start();
    expect(anonymizeCustomer).toHaveBeenCalledTimes(times);
  }
});
