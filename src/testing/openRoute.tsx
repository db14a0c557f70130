import { act } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { AppFrame } from './renderScreen';
import { serve, signIn } from './services';

const Plain = () => <Stack screenOptions={{ headerShown: false }} />;

/** For screens that are opened here: `expo-router/testing-library` stops the clock. */
export const settleRoute = () =>
  act(async () => {
    for (let step = 0; step < 40; step++) await jest.advanceTimersByTimeAsync(25);
  });

/** Opens an address of one area for a visitor. Other addresses show nothing, but for the home tab with its name. */
export async function openRoute(
  area: Record<string, ComponentType>,
  path: string,
  answers: Parameters<typeof serve>[0],
) {
  serve(answers);
  signIn(null);
  const app = renderRouter(
    {
      _layout: () => (
        <AppFrame>
          <Plain />
        </AppFrame>
      ),
      '(main)/_layout': Plain,
      '(main)/(tabs)/_layout': Plain,
      '(main)/(tabs)/index': () => <Text>Home tab</Text>,
      '(main)/[...elsewhere]': () => null,
      ...Object.fromEntries(Object.entries(area).map(([route, Screen]) => [`(main)/${route}`, Screen])),
    },
    { initialUrl: path },
  );
  await settleRoute();
  return app;
}
