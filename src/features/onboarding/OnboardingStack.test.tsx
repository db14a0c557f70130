import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { ScreenStackHeaderConfig } from 'react-native-screens';

import { ThemeProvider } from '@/design-system';

import { OnboardingStack } from './OnboardingStack';

const Screen = () => null;

const run = (step: () => void) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(50);
  });

it('the header leads out of the help, but not out of the sign-in', async () => {
  const app = renderRouter(
    {
      _layout: () => (
        <ThemeProvider>
          <Stack screenOptions={{ headerShown: false }} />
        </ThemeProvider>
      ),
      '(onboarding)/_layout': OnboardingStack,
      '(onboarding)/landing': Screen,
      '(onboarding)/login': Screen,
      '(onboarding)/support': Screen,
      '(onboarding)/verify': Screen,
    },
    { initialUrl: '/landing' },
  );
  await run(() => router.push('/support'));
  await run(() => fireEvent.press(screen.getByLabelText('Back')));
  expect(app.getPathname()).toBe('/landing');

  await run(() => router.push('/login'));
  expect(screen.queryByLabelText('Back')).toBeNull();
  const header = screen.UNSAFE_getAllByType(ScreenStackHeaderConfig).find(({ props }) => !props.hidden);
  expect(header?.props.hideBackButton).toBe(true); // the system's own
});
