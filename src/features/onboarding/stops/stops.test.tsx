import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent } from '@testing-library/react-native';
import type { AxiosResponse } from 'axios';
import { Stack } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { ThemeProvider } from '@/design-system';
import { signIn } from '@/testing/members';
import { useAuthStore } from '@/member';
import { apiClient, queryClient } from '@/network';
import { opener } from '@/platform/opener';

import { UnsupportedRegionScreen } from './UnsupportedRegionScreen';

const open = jest.spyOn(opener, 'open').mockRejectedValue(new Error('no browser'));

const run = (step: () => unknown) =>
  act(async () => {
    await step();
    await jest.advanceTimersByTimeAsync(1500);
  });

let app: ReturnType<typeof renderRouter>;

async function start(answer: Partial<AxiosResponse>) {
  jest.spyOn(apiClient.marketplaceApi, 'get').mockResolvedValue(answer as AxiosResponse);
  queryClient.clear();
  useAuthStore.getState().setUserRegion('NO');
  app = renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={queryClient}>
          <ThemeProvider>
            <Stack />
          </ThemeProvider>
        </QueryClientProvider>
      ),
      '(main)/(tabs)/index': () => <Text>Home</Text>,
      '(onboarding)/unsupported-region': UnsupportedRegionScreen,
    },
    { initialUrl: '/unsupported-region' },
  );
  await run(() => {});
}

it.each([
  [
    'the page of the region',
    { status: 200, data: { code: 'NO', defaultCultureCode: 'nb-NO' } },
    `${WEB_BASE_URL}/NO/nb-NO`,
  ],
  ['the start page for a region that nobody knows', { status: 404 }, WEB_BASE_URL],
])('leads to the web site: %s', async (_, answer, address) => {
  await start(answer);
  await run(() => fireEvent.press(screen.getByText('Visit website')));
  expect(open).toHaveBeenLastCalledWith(address);
});

it('lets the member sign out, which opens the app again', async () => {
  await start({ status: 404 });
  expect(screen.queryByText('Log out')).toBeNull();
  await run(() => signIn('nils'));
  await run(() => fireEvent.press(screen.getByText('Log out')));
  expect(app.getPathname()).toBe('/');
});
