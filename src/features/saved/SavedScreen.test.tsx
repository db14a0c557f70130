import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AccessibilityInfo, RefreshControl } from 'react-native';

import { partnerHref } from '@/links';
import { segment } from '@/reporting';
import { aSecondLater } from '@/testing/aSecondLater';
import { AppFrame, type World, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, serve, signIn, uuid } from '@/testing/services';

import { SavedScreen } from './SavedScreen';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

beforeEach(() => jest.clearAllMocks());

const offers = (...numbers: number[]) =>
  numbers.map((number) => ({ id: uuid('e', number), type: 'OFFER', createdAt: new Date(1e12 - number).toISOString() }));
const brand = (number: number) => ({ id: uuid('a', number), type: 'BRAND', createdAt: new Date(1).toISOString() });

const SAVED = 'GET saved/saved-items';
const numbers = Array.from({ length: 800 }, (_, index) => index + 1);

/** All offers can be had, but only the first brand. */
const world = {
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  ...Object.fromEntries(
    numbers.map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number, { type: 'offer' })]),
  ),
};

const open = (answers: World['answers'], member: string | undefined = 'ada') =>
  renderScreen(<SavedScreen />, { answers: { ...world, ...answers }, member });

const filters = () => screen.queryAllByText(/^(All|Offers|Brands) \(/).map((label) => within(label).getByText(/./));
const counts = () => filters().map(({ props }) => props.children);

const LOGIN = expect.objectContaining({ pathname: '/login' });

it.each([
  ['a visitor', { [SAVED]: offers(1) }, null, /Log in for discounts/, 'Log in to Quorvex', LOGIN],
  ['a member who has saved nothing', { [SAVED]: [] }, 'ada', /all in one place/, 'Browse popular offers', '/'],
  ['one whose only offer is gone', { [SAVED]: offers(900) }, 'ada', /all in one place/, 'Browse popular offers', '/'],
])('tells %s what saving is good for, and leads on', async (_, answers, member, text, button, href) => {
  await renderScreen(<SavedScreen />, { answers: { ...world, ...answers }, member: member ?? undefined });
  expect(screen.getByText(text)).toBeTruthy();
  fireEvent.press(screen.getByText(button));
  expect(push).toHaveBeenCalledWith(href);
});

it.each([
  ['the list', { [SAVED]: 500 }],
  ['any of the offers', { [SAVED]: offers(1), [`GET market/GB/benefits/${uuid('e', 1)}`]: 500 }],
])('doesn’t say that nothing is saved when %s can’t be had', async (_, answers) => {
  await open(answers);
  expect([screen.queryByText(/small problem/), screen.queryByText(/all in one place/)].map(Boolean)).toEqual([
    true,
    false,
  ]);
});

it.each([
  ['an offer', `GET market/GB/benefits/${uuid('e', 1)}`, true],
  ['a list', SAVED, false],
])('says early that %s hangs, and asks anew for it', async (_, request, areOthersThere) => {
  jest.useFakeTimers();
  let isStuck = true;
  const answers: Record<string, object> = { ...world, [SAVED]: offers(1, 2) };
  serve({ ...answers, [request]: () => (isStuck ? new Promise<object>(() => {}) : (answers[request] ?? 404)) });
  signIn('ada');
  render(<SavedScreen />, { wrapper: AppFrame });
  await act(() => jest.advanceTimersByTimeAsync(7000));
  isStuck = false;
  expect(Boolean(screen.queryByText('Benefit 2'))).toBe(areOthersThere);
  fireEvent.press(screen.getByText('Try again'));
  for (let second = 0; second < 3; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
  jest.useRealTimers();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

const some = [...offers(1, 2), brand(5)];

it.each([
  ['the list', SAVED, some],
  ['one of the offers', `GET market/GB/benefits/${uuid('e', 1)}`, aBenefit(1)],
  ['one of the brands', `GET market/GB/partners/${uuid('a', 5)}`, aPartner(5)],
])('brings %s later that can’t be had', async (_, request, answer) => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  let isDown = true;
  const all = { [SAVED]: some, [`GET market/GB/partners/${uuid('a', 5)}`]: aPartner(5) };
  await open({ ...all, [request]: () => (isDown ? 500 : answer) });
  for (isDown of [true, false]) {
    aSecondLater();
    fireEvent.press(screen.getByText('Try again'));
    await settle();
  }
  expect(announce).toHaveBeenCalledTimes(2); // at first, and after the try in vain
  for (const name of ['Benefit 1', 'Benefit 2', 'Brand 5']) expect(screen.getByText(name)).toBeTruthy();
});

it.each([
  [
    'an offer',
    [{ id: 'odd' }, { ...brand(2), type: 'PLACE' }, ...offers(1)],
    'Offers (1)Brands (0)',
    'Your saved offersBrand 1Benefit 1Exclusive',
    'picture-1',
    'Brands (0)',
  ],
  ['a brand', [brand(1)], 'Offers (0)Brands (1)', 'Your saved brandsBrand 1', 'logo-1', 'Offers (0)'],
])(
  'shows %s with its picture, and no heading without anything below it',
  async (_, saved, tally, text, address, other) => {
    await open({
      [SAVED]: saved,
      [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1, { logo: 'logo-1' }),
      [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1, {
        ...{ type: 'offer', defaultImageUrl: 'picture-1', content: { isExclusive: true } },
      }),
    });
    expect(screen.root).toHaveTextContent(`All (1)${tally}${text}`);
    expect(screen.UNSAFE_queryAllByProps({ recyclingKey: address })).not.toEqual([]);
    fireEvent.press(screen.getByText(other));
    expect(screen.root).toHaveTextContent(`All (1)${tally}`);
  },
);

it('opens with 800 offers as with eight, and counts only what there is', async () => {
  await open({
    [SAVED]: [...offers(...numbers), brand(1), brand(900)],
    [`GET market/GB/benefits/${uuid('e', 3)}`]: 404,
    [`GET market/GB/benefits/${uuid('e', 4)}`]: 500,
  });
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  expect(counts()).toEqual(['All (800)', 'Offers (799)', 'Brands (1)']);
  expect(requests.filter((request) => request.includes('/benefits/')).length).toBeLessThan(60);

  for (const [seen, y] of [
    [1, 20_000],
    [200, 20_300],
  ]) {
    fireEvent.scroll(screen.getByText(`Benefit ${seen}`), { nativeEvent: { contentOffset: { x: 0, y } } });
    await settle();
    expect(screen.getByText('Benefit 205')).toBeTruthy();
  }
  expect(requests.filter((request) => request.includes('/benefits/')).length).toBeLessThan(120);

  const chosen = () => screen.getByRole('button', { selected: true, name: /\(/ });
  expect(chosen()).toHaveTextContent('All (800)');
  fireEvent.press(screen.getByText('Brands (1)'));
  await settle();
  expect(chosen()).toHaveTextContent('Brands (1)');
  expect([screen.queryByText('Benefit 1'), screen.queryByText('Your saved offers')].map(Boolean)).toEqual([
    false,
    false,
  ]);
  expect(screen.getByLabelText('Brand 1')).toBeTruthy();
  fireEvent.press(screen.getByText('Offers (799)'));
  await settle();
  expect(screen.getByText('Your saved offers')).toBeTruthy();
});

it('has the right brands where a quick scroll ends, past those that were never looked up', async () => {
  const some = numbers.slice(0, 300);
  const partners = some.map((number) => [`GET market/GB/partners/${uuid('a', number)}`, aPartner(number)]);
  await open({ [SAVED]: some.map(brand), ...Object.fromEntries(partners) });
  fireEvent.scroll(screen.getByLabelText('Brand 1'), { nativeEvent: { contentOffset: { x: 0, y: 8000 } } });
  await settle();
  const row = [250, 251, 252];
  row.forEach((number) => fireEvent.press(screen.getByLabelText(`Brand ${number}`)));
  expect(push.mock.calls).toEqual(row.map((number) => [partnerHref(uuid('a', number))]));
});

it('opens a brand, and an offer at its brand, but only reports an offer without one', async () => {
  await open({ [SAVED]: [...offers(1), { ...offers(1)[0], type: 'PERK' }, ...offers(3), brand(1)] });
  fireEvent.press(screen.getByText('Benefit 3'));
  expect(push).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Benefit 1'));
  fireEvent.press(screen.getByLabelText('Brand 1'));
  expect(push.mock.calls).toEqual([[partnerHref(uuid('a', 1), uuid('e', 1))], [partnerHref(uuid('a', 1))]]);
  await settle();
  expect(trackEvent.mock.calls.map(([event]) => event)).toMatchObject([
    { benefitId: uuid('e', 3), placement: 'saved-offers', position: 1 },
    { benefitId: uuid('e', 1), placement: 'saved-offers', position: 0 },
    { partnerId: uuid('a', 1), placement: 'saved-brands', position: 0 },
  ]);
});

it.each([
  ['an offer', 0, `DELETE saved/offers/${uuid('e', 1)}`],
  ['a brand', 2, `DELETE saved/brands/${uuid('a', 1)}`],
])('lets %s go at once, and has it back when the service refuses', async (_, tile, request) => {
  let answer = (_status: number) => {};
  const answered = new Promise<number>((resolve) => (answer = resolve));
  await open({ [SAVED]: [...offers(1, 2), brand(1)], [request]: () => answered });
  fireEvent.press(screen.getAllByTestId('save-button')[tile]!);
  await settle(1);
  expect(counts()[0]).toBe('All (2)');
  answer(400);
  await settle();
  expect(counts()[0]).toBe('All (3)');
});

it('shows the next member nothing of the last one’s', async () => {
  let saved: object = offers(1);
  await open({ [SAVED]: () => saved });
  saved = new Promise(() => {});
  act(() => signIn('ben'));
  await settle(1);
  expect(screen.queryByText('Benefit 1')).toBeNull();
});

it('shows what was saved on another phone once it’s pulled down, and stops turning in a dead spot', async () => {
  let saved: object | number = offers(2);
  await open({ [SAVED]: () => saved });
  saved = offers(1, 2);
  const control = () => screen.UNSAFE_getByType(RefreshControl);
  onlineManager.setOnline(false);
  act(() => control().props.onRefresh());
  await settle();
  expect(control().props.refreshing).toBe(false);
  act(() => onlineManager.setOnline(true));
  await settle();
  expect([Boolean(screen.queryByText('Benefit 1')), counts()[0]]).toEqual([true, 'All (2)']);
  saved = 500;
  act(() => control().props.onRefresh());
  await settle();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});
