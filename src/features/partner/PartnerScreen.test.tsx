import { act, fireEvent, within } from '@testing-library/react-native';
import { BlurTargetView, BlurView } from 'expo-blur';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from 'react';
import { AccessibilityInfo, ScrollView, Text } from 'react-native';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import type { BottomSheetHandleRef } from '@/design-system';
import { AppFrame } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, sent, serve, signIn, uuid } from '@/testing/services';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';
import { steer } from '@/platform/stand-in';
import { segment } from '@/reporting';

import { PartnerLayout } from './PartnerLayout';
import { PartnerScreen } from './PartnerScreen';

/** The kit's sheet, without its motion. */
function MockSheet({
  ref,
  onAnimate,
  children,
}: PropsWithChildren<{ ref: Ref<BottomSheetHandleRef>; onAnimate(): void }>) {
  const [isThere, setIsThere] = useState(false);
  function present() {
    setIsThere(true);
    onAnimate();
  }
  useImperativeHandle(ref, () => ({ present, dismiss: () => setIsThere(false) }));
  return isThere && children;
}
jest.mock('@gorhom/bottom-sheet', () => ({
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  BottomSheetModal: (props: Parameters<typeof MockSheet>[0]) => <MockSheet {...props} />,
}));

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
  [`GET market/GB/benefits/${uuid('e', 7)}`]: 500,
  'GET market/GB/benefits/shoes/instore': served(1),
  'GET market/GB/benefits/shoes/online': served(2),
};

const silence = () => new Promise<never>(() => {});

const settle = () =>
  act(async () => {
    for (let step = 0; step < 40; step++) await jest.advanceTimersByTimeAsync(25);
  });

async function open(path: string, answers: Parameters<typeof serve>[0] = {}) {
  serve({ ...world, ...answers });
  const app = renderRouter(
    {
      _layout: () => (
        <AppFrame>
          <Stack screenOptions={{ headerShown: false }} />
        </AppFrame>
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
  headers().map((header) => {
    const title = within(header).getByText(/^Benefit/).props.children;
    return header.props.accessibilityState.expanded ? `${title} open` : title;
  });

beforeEach(() => {
  signIn(null);
  useAuthStore.setState({ userRegion: 'GB' });
});

it.each([
  ['a perk', `perkId=${uuid('e', 2)}`, ['Benefit 1', 'Benefit 2 open']],
  ['a perk in shops', 'subdomain=shoes&accessChannel=in-store', ['Benefit 1 open', 'Benefit 2']],
  ['a perk on the web', 'subdomain=shoes&accessChannel=online', ['Benefit 1', 'Benefit 2 open']],
  [
    'a perk whose record can’t be had',
    `perkId=${uuid('e', 7)}&subdomain=shoes&accessChannel=online`,
    ['Benefit 1', 'Benefit 2 open'],
  ],
  ['an offer', `offerId=${uuid('e', 4)}`, ['Benefit 1', 'Benefit 2', 'Benefit 4 open']],
  ['an offer as if it were a perk', `perkId=${uuid('e', 4)}`, ['Benefit 1', 'Benefit 2']],
])('a link to %s finds its partner', async (_, link, shown) => {
  const app = await open(`/partners/_unknown_/view?${link}`);
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(cards()).toEqual(shown);
});

it('a link that leads nowhere finds its brand once the member is in the right region', async () => {
  const app = await open(`/partners/_unknown_/view?perkId=${uuid('e', 9)}`, {
    [`GET market/US/benefits/${uuid('e', 9)}`]: served(9),
  });
  expect(screen.getByText('Page not found')).toBeTruthy();
  act(() => useAuthStore.setState({ userRegion: 'US' }));
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
});

it('a link to an offer on the web opens that one, also after a link to the same in shops', async () => {
  const link = '/partners/_unknown_/view?subdomain=shoes&accessChannel=';
  const app = await open(`${link}in-store`);
  await act(async () => router.navigate(`${link}online`));
  await settle();
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 2) });
});

it('a slow link changes its own page only', async () => {
  let arrive = () => {};
  const late = new Promise<object>((resolve) => (arrive = () => resolve(served(1))));
  const app = await open(`/partners/_unknown_/view?perkId=${uuid('e', 9)}`, {
    [`GET market/GB/benefits/${uuid('e', 9)}`]: () => late,
    [`GET market/GB/benefits/${uuid('e', 8)}`]: served(8, 2),
  });
  await act(async () => router.push(`/partners/_unknown_/view?perkId=${uuid('e', 8)}`));
  await settle();
  arrive();
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 2)}/view`);
  await act(async () => router.back());
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
});

it.each([
  ['comes again', router.navigate],
  ['leads back', router.dismissTo],
])('a link that %s finds the page that it has opened, with its code', async (_, follow) => {
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  const ACCESS = 'POST perks/access/shoes/online';
  const link = `/partners/_unknown_/view?perkId=${uuid('e', 1)}`;
  const shoes = served(1, 1, { content: { subdomain: 'shoes' } });
  await open(link, {
    [FEED]: { items: [shoes] },
    [`GET market/GB/benefits/${shoes.id}/access-details`]: {},
    [ACCESS]: { perkType: 3, code: 'C-1' },
  });
  expect(screen.getByText('C-1')).toBeTruthy();
  await act(async () => follow(link));
  await settle();
  expect(screen.getAllByText('C-1')).toHaveLength(1);
  expect(requests.filter((request) => request === ACCESS)).toHaveLength(1);
});

it('a page that is asked for an offer waits neither for its record nor, to ask for the list, for the brand’s', async () => {
  const address = `/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 1)}`;
  await open(address, { [`GET market/GB/benefits/${uuid('e', 1)}`]: silence });
  expect(cards()).toEqual(['Benefit 1 open', 'Benefit 2']);
  await open(address, { [`GET market/GB/partners/${uuid('a', 1)}`]: silence });
  expect(requests).toContain(FEED);
});

it('shows the benefit of the last link that the list lacks, once, while other cards open', async () => {
  let items = [served(1)];
  let isDown = false;
  const feed = () => (isDown ? 500 : { items });
  const offers = `/partners/${uuid('a', 1)}/view?benefitId=`;
  let arrive = () => {};
  const late = new Promise<object>((resolve) => (arrive = () => resolve(served(4, 1, { type: 'offer' }))));
  await open(offers + uuid('e', 4), { [FEED]: feed, [`GET market/GB/benefits/${uuid('e', 4)}`]: () => late });
  expect(screen.queryByText(/available offers/)).toBeNull(); // nobody knows yet how many
  arrive();
  await settle();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 4 open']);
  await act(async () => router.navigate(offers + uuid('e', 3)));
  await settle();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 3 open']);
  fireEvent.press(headers()[1]!);
  await settle();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 3']);
  fireEvent.press(headers()[0]!);
  await settle();
  expect(cards()).toEqual(['Benefit 1 open', 'Benefit 3']);
  items = [served(1), served(3)];
  const lookAgain = () => queryClient.refetchQueries({ queryKey: ['get-partner-benefits'] });
  await act(lookAgain);
  await settle();
  expect(cards()).toEqual(['Benefit 1 open', 'Benefit 3']);
  isDown = true;
  void lookAgain();
  await settle();
  expect(screen.queryByText(/small problem/)).toBeNull();
});

it.each([
  ['a partner that doesn’t exist', uuid('a', 9), {}, 'Page not found'],
  ['a link to nothing', '_unknown_', {}, 'Page not found'],
  ['a partner that can’t be had', uuid('a', 1), { [`GET market/GB/partners/${uuid('a', 1)}`]: 500 }, /small problem/],
  ['offers that can’t be had', uuid('a', 1), { [FEED]: 500 }, /small problem/],
  ['one that is refused', uuid('a', 1), { [`GET market/GB/partners/${uuid('a', 1)}`]: 401 }, /small problem/],
  ['one asked for too often', uuid('a', 1), { [`GET market/GB/partners/${uuid('a', 1)}`]: 429 }, /small problem/],
])('%s ends the waiting', async (_, id, answers, text) => {
  await open(`/partners/${id}/view`, answers);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(/available offers/i)).toBeNull();
});

it('says so when nobody answers, and shows what comes after all', async () => {
  const arrivals: ((answer: object) => void)[] = [];
  await open(`/partners/${uuid('a', 1)}/view`, { [FEED]: () => new Promise<object>((come) => arrivals.push(come)) });
  expect(screen.queryByText('Try again')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.queryByText('Try again')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(screen.getByText('Try again')).toBeTruthy();
  arrivals[1]?.({ items: [served(1)] });
  await settle();
  expect(cards()).toEqual(['Benefit 1']);
});

it.each([
  ['a brand', `${uuid('a', 1)}/view`, `GET market/GB/partners/${uuid('a', 1)}`],
  ['a link’s offer', `_unknown_/view?perkId=${uuid('e', 1)}`, `GET market/GB/benefits/${uuid('e', 1)}`],
  ['a brand’s offers', `${uuid('a', 1)}/view`, FEED],
])('%s that can’t be had: trying again brings them', async (_, page, request) => {
  let service: 'down' | 'silent' | 'well' = 'down';
  const answers = { down: () => 500, silent: silence, well: () => world[request]! };
  await open(`/partners/${page}`, { [request]: () => answers[service]() });
  service = 'silent';
  await act(() => jest.advanceTimersByTimeAsync(10_000)); // the page has asked once more by itself
  service = 'well';
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  expect(cards()).toHaveLength(2);
});

it('waits for a brand’s offers when its page is opened again, though they couldn’t be had before', async () => {
  const page = `/partners/${uuid('a', 1)}/view` as const;
  let answer: () => unknown = () => 500;
  await open(page, { [FEED]: () => answer() as object });
  expect(screen.getByText('Try again')).toBeTruthy();
  act(() => router.replace('/'));
  await settle();
  answer = silence;
  act(() => router.push(page));
  await settle();
  expect(screen.queryByText('Try again')).toBeNull();
});

it('lists offers only, which a press opens and another one closes', async () => {
  await open(`/partners/${uuid('a', 1)}/view`, {
    [FEED]: { items: [served(1), served(2), served(3, 1, { type: 'competition' })] },
  });
  expect(screen.getByText('2 available offers')).toBeTruthy();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 2']);
  const pressSecond = () =>
    act(async () => {
      fireEvent.press(headers()[1]!);
      await jest.advanceTimersByTimeAsync(200); // who has opened the wrong one closes it at once
    });
  await pressSecond();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 2 open']);
  await pressSecond();
  expect(cards()).toEqual(['Benefit 1', 'Benefit 2']);
});

it.each([
  ['shows', served(3), 2],
  ['leaves no empty card in place of', 500, 0],
])('%s giveaways', async (_, answer, shown) => {
  const giveaways = [3, 5].map((number) => served(number, 1, { type: 'competition' }));
  await open(`/partners/${uuid('a', 1)}/view`, {
    [FEED]: { items: [served(1), ...giveaways] },
    ...Object.fromEntries(giveaways.map(({ id }) => [`GET market/GB/benefits/${id}`, answer])),
  });
  expect(screen.queryAllByText('Benefit 3')).toHaveLength(shown);
  expect(screen.queryAllByTestId(/^home-giveaway-card-/)).toHaveLength(shown);
  expect(screen.queryAllByText(/^Giveaways from/)).toHaveLength(shown && 1);
});

it('a card that opens after another one has nothing of its code', async () => {
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const [shoes, hats] = ['shoes', 'hats'].map((subdomain, index) => served(index + 1, 1, { content: { subdomain } }));
  await open(`/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 2)}`, {
    [FEED]: { items: [shoes, hats] },
    ...Object.fromEntries([1, 2].map((number) => [`GET market/GB/benefits/${uuid('e', number)}/access-details`, {}])),
    'POST perks/access/shoes/online': { perkType: 3, code: 'C-1' },
    'POST perks/access/hats/online': 500,
  });
  for (const place of [0, 1]) {
    fireEvent.press(headers()[place]!);
    await settle();
  }
  expect(screen.queryByText('C-1')).toBeNull();
  const revealed = trackEvent.mock.calls.filter(([{ eventName }]) => eventName === 'Perk Revealed');
  expect(revealed.map(([{ perkId }]) => perkId)).toEqual([uuid('e', 1)]);
});

it('an open card keeps its code while the member looks at others far away, and says it once', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear();
  signIn('ada');
  useAuthStore.setState({ userIsVerified: true });
  const shoes = served(1, 1, { content: { subdomain: 'shoes' } });
  const more = Array.from({ length: 40 }, (_, index) => served(index + 10));
  const codes = ['C-1', 'C-2'];
  await open(`/partners/${uuid('a', 1)}/view`, {
    [FEED]: { items: [shoes, ...more] },
    [`GET market/GB/benefits/${shoes.id}/access-details`]: {},
    'POST perks/access/shoes/online': () => ({ perkType: 3, code: codes.shift() }),
  });
  await act(() => jest.advanceTimersByTimeAsync(20_000)); // the member reads first
  fireEvent.press(headers()[0]!);
  await settle();
  const scrollTo = async (y: number) => {
    const sizes = { contentSize: { width: 400, height: 4500 }, layoutMeasurement: { width: 400, height: 900 } };
    fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[0]!, {
      nativeEvent: { contentOffset: { x: 0, y }, ...sizes },
    });
    await settle();
  };
  await scrollTo(3000);
  expect(screen.queryByText('C-1')).toBeNull();
  await scrollTo(0);
  expect(screen.getByText('C-1')).toBeTruthy();
  expect(announce.mock.calls).toEqual([['C-1']]);
});

it.each([
  ['a similar brand', 'partner-similar-brands', 'similar-brands', 'displaySimilarTo'],
  ['a shop that has the brand too', 'partner-available-at', 'also-available-at', 'displayAvailableAt'],
])('an offer of %s opens unfolded', async (_, flag, feed, relation) => {
  steer({ flags: { [flag]: true } });
  const app = await open(`/partners/${uuid('a', 1)}/view`, {
    [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1, { partnerRelations: { [relation]: true } }),
    [`GET www/resources/api/GB/feed/${feed}`]: {
      entityType: 'BENEFIT',
      items: [5, 6].map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
      pagination: { next: null, pageNumber: 1, totalPages: 1, totalRecords: 2 },
    },
    ...Object.fromEntries([5, 6].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, served(number, 2)])),
  });
  expect(screen.getAllByText('Brand 2')).toHaveLength(2);
  fireEvent.press(screen.getByText('Benefit 5'));
  await settle();
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 2)}/view`);
  expect(cards()).toContain('Benefit 5 open');
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await settle();
  expect(app.getPathname()).toBe('/'); // not through a row of brands
});

it('the header blurs the page below it, which the phone looks for only once', async () => {
  await open(`/partners/${uuid('a', 1)}/view`);
  expect(screen.UNSAFE_queryByType(BlurView)).toBeNull();
  fireEvent(screen.UNSAFE_getByType(BlurTargetView), 'layout');
  expect(screen.UNSAFE_getByType(BlurView).props.blurTarget.current).toBeTruthy();
});

it('each heart saves what it lies on', async () => {
  signIn('ada');
  const SAVED = { 'GET saved/saved-items': [], 'POST saved/perks': {}, 'POST saved/brands': {} };
  await open(`/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 3)}`, SAVED);
  for (const heart of screen.getAllByTestId('save-button')) {
    fireEvent.press(heart);
    await settle();
  }
  const saved = sent.filter(({ method }) => method === 'post').map(({ data }) => JSON.parse(data));
  expect(saved.flatMap(({ id, isAutoSaved, brandId }) => id ?? (isAutoSaved ? [] : brandId))).toEqual([
    uuid('a', 1),
    ...[1, 2, 3].map((number) => uuid('e', number)),
  ]);
});

it('shows the conditions of the offer that is open, until the member goes on', async () => {
  await open(`/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', 2)}`, {
    [`GET market/GB/benefits/${uuid('e', 1)}/access-details`]: { termsAndConditions: 'For shoes' },
    [`GET market/GB/benefits/${uuid('e', 2)}/access-details`]: { termsAndConditions: 'For hats' },
  });
  fireEvent.press(screen.getByText('See terms and conditions'));
  await settle();
  expect(screen.getByText('For hats')).toBeTruthy();
  await act(async () => router.push('/'));
  await settle();
  expect(screen.queryByText('For hats', { includeHiddenElements: true })).toBeNull();
});
