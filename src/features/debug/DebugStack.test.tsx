import { Stack, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { useAuth0Store } from '@/identity';
import { AppFrame } from '@/testing/renderScreen';

import { DebugStack } from './DebugStack';

const Screen = () => null;

it.each([
  ['staff', 'sam@quorvex.example', '/debug'],
  ['the reviewers of an app store', 'apple.sam@quorvex.example', '/'],
  ['a member', 'ada@students.example', '/'],
  ['a visitor', undefined, '/'],
])('a link to the staff tools brings %s to the right place', async (_, email, place) => {
  useAuth0Store.setState({ user: email ? { sub: 'auth0|x', email } : null });
  const app = renderRouter({
    _layout: () => (
      <AppFrame>
        <Stack />
      </AppFrame>
    ),
    index: Screen,
    'debug/_layout': DebugStack,
    'debug/index': Screen,
  });
  await act(async () => {
    router.push('/debug');
    await jest.advanceTimersByTimeAsync(50);
  });
  expect(app.getPathname()).toBe(place);
});
