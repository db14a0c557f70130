import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { ThemeProvider } from '@/design-system';
import { signIn } from '@/testing/members';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';
import { opener } from '@/platform/opener';
import { serve } from '@/testing/services';

import { SupportScreen } from '../SupportScreen';
import { UnsupportedRegionScreen } from './UnsupportedRegionScreen';

const open = jest.spyOn(opener, 'open').mockRejectedValue(new Error('no browser'));

const run = (step: () => unknown) =>
  act(async () => {
    await step();
    await jest.advanceTimersByTimeAsync(1500);
  });

let app: ReturnType<typeof renderRouter>;

async function start(region: Parameters<typeof serve>[0][string] = 404) {
  serve({ 'GET market/regions/NO': region });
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
      '(main)/partners/[id]/view': () => <Text>Brand</Text>,
      '(onboarding)/unsupported-region': UnsupportedRegionScreen,
      '(onboarding)/support': SupportScreen,
    },
    { initialUrl: '/unsupported-region' },
  );
  await run(() => {});
}

it.each([
  ['the page of the region', { code: 'NO', defaultCultureCode: 'nb-NO' }, `${WEB_BASE_URL}/NO/nb-NO`],
  ['the start page for a region that nobody knows', 404, WEB_BASE_URL],
  ['the start page while the service says nothing', () => new Promise<never>(() => {}), WEB_BASE_URL],
])('leads to the web site: %s', async (_, answer, address) => {
  await start(answer);
  await run(() => fireEvent.press(screen.getByText('Visit website')));
  expect(open).toHaveBeenLastCalledWith(address);
});

it('lets the member sign out, which opens the app again', async () => {
  await start();
  expect(screen.queryByText('Log out')).toBeNull();
  await run(() => signIn('nils'));
  await run(() => fireEvent.press(screen.getByText('Log out')));
  expect(app.getPathname()).toBe('/');
});

it('helps the member, and opens what the help leads to in its own place', async () => {
  await start();
  await run(() => fireEvent.press(screen.getByText('Support')));
  const page = screen.getByTestId('web-view');
  expect(page.props.address).toBe(`${WEB_BASE_URL}/support?source=app`);
  const message = { message: 'routeChange', value: { url: '/GB/en-GB/partners/1/view' } };
  await run(() => fireEvent(page, 'message', JSON.stringify(message)));
  expect(app.getPathname()).toBe('/partners/1/view');
  await run(() => router.back());
  expect(app.getPathname()).toBe('/unsupported-region');
});
