import { fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';

import { partnerHref } from '@/links';
import { segment } from '@/reporting';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';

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

it.each([
  ['a visitor', { [SAVED]: offers(1) }, null, /Log in for discounts/],
  ['a member who has saved nothing', { [SAVED]: [] }, 'ada', /all in one place/],
  ['one whose only offer is gone', { [SAVED]: offers(900) }, 'ada', /all in one place/],
  ['one whose list can’t be had', { [SAVED]: 500 }, 'ada', /small problem/],
  [
    'one whose offers can’t be had',
    { [SAVED]: offers(1), [`GET market/GB/benefits/${uuid('e', 1)}`]: 500 },
    'ada',
    /small problem/,
  ],
])('tells %s how things are', async (_, answers, member, text) => {
  await renderScreen(<SavedScreen />, { answers: { ...world, ...answers }, member: member ?? undefined });
  expect(screen.getByText(text)).toBeTruthy();
});

it('comes back from a dead spot', async () => {
  let isDown = true;
  await open({ [SAVED]: () => (isDown ? 500 : offers(1)) });
  isDown = false;
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it('opens with 800 offers as with eight, and counts only what there is', async () => {
  await open({
    [SAVED]: [...offers(...numbers), brand(1), brand(900)],
    [`GET market/GB/benefits/${uuid('e', 3)}`]: 404,
  });
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  expect(counts()).toEqual(['All (800)', 'Offers (799)', 'Brands (1)']);
  expect(requests.filter((request) => request.includes('/benefits/')).length).toBeLessThan(60);

  fireEvent.press(screen.getByText('Brands (1)'));
  await settle();
  expect([screen.queryByText('Benefit 1'), screen.queryByText('Your saved offers')]).toEqual([null, null]);
  expect(screen.getByLabelText('Brand 1')).toBeTruthy();
});

it('opens an offer at its brand, and only reports one without a brand', async () => {
  await open({ [SAVED]: offers(1, 3) });
  fireEvent.press(screen.getByText('Benefit 3'));
  expect(push).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Benefit 1'));
  expect(push).toHaveBeenCalledWith(partnerHref(uuid('a', 1), uuid('e', 1)));
  await settle();
  expect(trackEvent.mock.calls.map(([event]) => event)).toMatchObject([
    { benefitId: uuid('e', 3), placement: 'saved-offers', position: 1 },
    { benefitId: uuid('e', 1), placement: 'saved-offers', position: 0 },
  ]);
});

it('lets an offer go at once, and has it back when the service refuses', async () => {
  let answer = (_status: number) => {};
  const answered = new Promise<number>((resolve) => (answer = resolve));
  await open({ [SAVED]: offers(1, 2), [`DELETE saved/offers/${uuid('e', 1)}`]: () => answered });
  fireEvent.press(screen.getAllByTestId('save-button')[0]!);
  await settle(1);
  expect(counts()[1]).toBe('Offers (1)');
  answer(400);
  await settle();
  expect(counts()[1]).toBe('Offers (2)');
});
