import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, within } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { aBenefit, aPartner, serve, signIn, uuid } from '@/testing/services';
import { ThemeProvider } from '@/design-system';
import { queryClient } from '@/network';

import { PartnerLayout } from './PartnerLayout';
import { PartnerScreen } from './PartnerScreen';

const phone = { frame: { x: 0, y: 0, width: 400, height: 900 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

const FEED = 'GET feeds/GB/resolved-feeds/latest-benefits';
const served = (number: number, partner = 1, fields: object = {}) =>
  aBenefit(number, { partnerId: uuid('a', partner), ...fields });

const world = {
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1, { customerLevel: 1 }),
  [`GET market/GB/partners/${uuid('a', 2)}`]: aPartner(2, { customerLevel: 1 }),
  [FEED]: { items: [served(1), served(2)] },
  'GET cms/api/custom-benefit-actions': { docs: [] },
  ...Object.fromEntries([1, 2, 3].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, served(number)])),
  [`GET market/GB/benefits/${uuid('e', 4)}`]: served(4, 1, { type: 'offer' }),
  'GET market/GB/benefits/shoes/instore': served(1),
};

const settle = () =>
  act(async () => {
    for (let step = 0; step < 40; step++) await jest.advanceTimersByTimeAsync(25);
  });

async function open(path: string, answers: Parameters<typeof serve>[0] = {}) {
  serve({ ...world, ...answers });
  const app = renderRouter(
    {
      _layout: () => (
        <SafeAreaProvider initialMetrics={phone}>
          <QueryClientProvider client={queryClient}>
            <ThemeProvider>
              <BottomSheetModalProvider>
                <Stack screenOptions={{ headerShown: false }} />
              </BottomSheetModalProvider>
            </ThemeProvider>
          </QueryClientProvider>
        </SafeAreaProvider>
      ),
      index: () => <Text>home</Text>,
      'partners/_layout': PartnerLayout,
      'partners/[id]/view': PartnerScreen,
    },
    { initialUrl: path },
  );
  await settle();
  return app;
}

const headers = () => screen.getAllByTestId('benefit-card').map((card) => within(card).getAllByRole('button')[0]!);
const cards = () =>
  headers().map(({ props }) => `${props.accessibilityLabel}${props.accessibilityState.expanded ? ' open' : ''}`);

beforeEach(() => signIn(null));

it.each([
  ['a perk', `perkId=${uuid('e', 2)}`, ['Benefit 1', 'Benefit 2 open']],
  ['a perk in shops', 'subdomain=shoes&accessChannel=in-store', ['Benefit 1 open', 'Benefit 2']],
  ['an offer as if it were a perk', `perkId=${uuid('e', 4)}`, ['Benefit 1', 'Benefit 2']],
])('a link to %s finds its partner', async (_, link, shown) => {
  const app = await open(`/partners/_unknown_/view?${link}`);
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(cards()).toEqual(shown);
});

it('a slow link changes its own page only', async () => {
  let arrive = () => {};
  const late = new Promise<object>((resolve) => (arrive = () => resolve(served(1))));
  const app = await open(`/partners/_unknown_/view?perkId=${uuid('e', 9)}`, {
    [`GET market/GB/benefits/${uuid('e', 9)}`]: () => late,
  });
  await act(async () => router.push(`/partners/${uuid('a', 2)}/view`));
  await settle();
  arrive();
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 2)}/view`);
  await act(async () => router.back());
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
});

it('shows the benefit of a link that the list lacks, once, while other cards open', async () => {
  let items = [served(1)];
  await open(`/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 3)}`, { [FEED]: () => ({ items }) });
  expect(cards()).toEqual(['Benefit 1', 'Benefit 3 open']);
  fireEvent.press(headers()[0]!);
  await settle();
  expect(cards()).toEqual(['Benefit 1 open', 'Benefit 3']);
  items = [served(1), served(3)];
  await act(() => queryClient.refetchQueries({ queryKey: ['get-partner-benefits'] }));
  await settle();
  expect(cards()).toEqual(['Benefit 1 open', 'Benefit 3']);
});

it.each([
  ['a partner that doesn’t exist', uuid('a', 9), {}, 'Page not found'],
  ['a link to nothing', '_unknown_', {}, 'Page not found'],
  [
    'a partner that can’t be had',
    uuid('a', 1),
    { [`GET market/GB/partners/${uuid('a', 1)}`]: 500 },
    /something went wrong/,
  ],
  ['offers that can’t be had', uuid('a', 1), { [FEED]: 500 }, /something went wrong/],
])('%s ends the waiting', async (_, id, answers, text) => {
  await open(`/partners/${id}/view`, answers);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(/available offers/i)).toBeNull();
});
