import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { RefreshControl } from 'react-native';

import { ListStack } from '@/navigation';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';
import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { useAuthStore } from '@/member';

import { CategoryScreen } from './CategoryScreen';

const category = (number: number, name: string, parentCategoryId: string | null = null) => ({
  ...{ id: uuid('d', number), isEnabled: true, name, displayName: `All ${name}`, parentCategoryId, order: number },
});

const page = (...numbers: number[]) => ({
  entityType: 'BENEFIT',
  items: numbers.map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: numbers.length },
});

const served = (number: number) => aBenefit(number, { partnerId: uuid('a', 1) });

const FEED = 'GET feeds/GB/feeds/latest-benefits';
const HUBS = 'GET feeds/GB/feeds/partners-best-benefit-by-cat';
const food = category(1, 'food');
const travel = category(2, 'travel');
const world = {
  'GET market/GB/categories/v2/food': food,
  'GET market/GB/categories/v2/travel': travel,
  [`GET market/GB/categories/v2/${food.id}/subcategories`]: ['tea', 'cake'].map((name, place) =>
    category(place + 3, name, food.id),
  ),
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  ...Object.fromEntries([1, 2].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, served(number)])),
};

const open = (path: string, answers: object) =>
  openRoute({ 'categories/_layout': ListStack, 'categories/[id]': CategoryScreen }, path, { ...world, ...answers });

afterEach(() => onlineManager.setOnline(true));

const NO_OFFERS = 'There are no offers available at the moment.';

it.each([
  ['a category with offers', '/categories/travel', page(1), 'Benefit 1'],
  ['a hub’s name for a category', '/categories/cat-travel', page(1), 'Benefit 1'],
  ['a category without any', '/categories/travel', page(), NO_OFFERS],
  ['a category whose subcategories can’t be had', '/categories/travel', page(1), 'Benefit 1', 500],
  ['an unknown category', '/categories/nope', page(1), NO_OFFERS],
])('opens %s', async (_, path, feed, text, subcategories: object | number = []) => {
  await open(path, {
    [`GET market/GB/categories/v2/${travel.id}/subcategories`]: subcategories,
    [FEED]: ({ params }: { params: { filters: string } }) => (params.filters === 'cat-travel' ? feed : page(2)),
  });
  expect(screen.getByText(text)).toBeTruthy();
});

it.each([
  ['a category', '/categories/travel', 0, 0],
  ['its offers', '/categories/travel', 1, 0],
  ['their next page', '/categories/travel', 2, 1],
  ['one hub of two', '/categories/food', 1, 1],
])('says that %s can’t be reached, not that there is nothing, and tries again', async (_, path, lost, others) => {
  let isDown = true;
  const feed = ({ params: { filters, pageNumber = 1 } }: { params: { filters: string; pageNumber?: number } }) => {
    const pagination = { next: pageNumber < 2 ? 'more' : null, pageNumber, totalPages: 2, totalRecords: 2 };
    return isDown && pageNumber === lost && filters !== 'cat-cake' ? 500 : { ...page(pageNumber), pagination };
  };
  const record = () => (isDown && lost === 0 ? 500 : travel);
  await open(path, { 'GET market/GB/categories/v2/travel': record, [FEED]: feed, [HUBS]: feed });
  expect(screen.queryByText(NO_OFFERS)).toBeNull();
  expect(screen.queryAllByText(/^Benefit/)).toHaveLength(others);
  isDown = false;
  screen.getAllByText('Try again').forEach((button) => fireEvent.press(button));
  await settleRoute();
  // One on each page, or one in each hub.
  expect(screen.getAllByText(/^Benefit/)).toHaveLength(2);
});

it.each([
  ['the category', 'travel', travel],
  ['its subcategories', `${travel.id}/subcategories`, []],
])('says so in a dead spot without %s, and goes on behind it', async (_, lost, found) => {
  onlineManager.setOnline(false);
  const record = () => (onlineManager.isOnline() ? found : 500);
  await open('/categories/travel', { [`GET market/GB/categories/v2/${lost}`]: record, [FEED]: page(1) });
  expect(screen.getByText('Try again')).toBeTruthy();
  act(() => onlineManager.setOnline(true));
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it('asks anew for a category that hangs', async () => {
  const answers: unknown[] = [new Promise(() => {})];
  await open('/categories/travel', {
    'GET market/GB/categories/v2/travel': () => answers.shift() ?? travel,
    [FEED]: page(1),
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it('offers another try after one without reception', async () => {
  await open('/categories/travel', { [FEED]: 500 });
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  act(() => onlineManager.setOnline(false));
  const tryAgain = async () => {
    fireEvent.press(screen.getByText('Try again'));
    expect(screen.queryByText('Try again')).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(10_000));
  };
  await tryAgain();
  await tryAgain();
  expect(screen.getByText('Try again')).toBeTruthy();
});

it.each([
  ['subcategory-pill-', `/categories/${uuid('d', 3)}`],
  ['See all', '/categories/tea'],
  ['Benefit 1', `/partners/${uuid('a', 1)}/view`],
])('has a hub and a link for each subcategory that has offers: %s', async (name, path) => {
  const app = await open('/categories/food', {
    [HUBS]: ({ params }: { params: { filters: string } }) => (params.filters === 'cat-tea' ? page(1) : page()),
  });
  expect(screen.getByText('All food')).toBeTruthy();
  expect(screen.getAllByText('All tea')).toHaveLength(2);
  expect(screen.queryByText('All cake')).toBeNull();
  fireEvent.press(name.endsWith('-') ? screen.getByTestId(new RegExp(name)) : screen.getByText(name));
  expect(app.getPathname()).toBe(path);
  act(() => router.back());
  expect(app.getPathname()).toBe('/categories/food');
});

it('lists all its offers, each with its own page, when no subcategory has any', async () => {
  const app = await open('/categories/food', { [HUBS]: page(), [FEED]: page(1, 2) });
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  fireEvent.press(screen.getByText('Benefit 2'));
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 2) });
});

it('has nothing of the category that was opened before', async () => {
  const none = { [`GET market/GB/categories/v2/${travel.id}/subcategories`]: [] };
  await open('/categories/food', { [HUBS]: page(1), [FEED]: page(2), ...none });
  expect(screen.getAllByText('Benefit 1')).toHaveLength(2);
  act(() => router.push('/categories/travel'));
  await settleRoute();
  expect(screen.getByText('Benefit 2')).toBeTruthy();
});

it('has adverts of its own, and leads on from a second hub as from the first', async () => {
  const app = await open('/categories/food', {
    [HUBS]: ({ params }: { params: { filters: string } }) => page(params.filters === 'cat-tea' ? 1 : 2),
    'GET content/users/placements/highlights': ({ params }: { params: { keywords: string } }) => ({
      placements: params.keywords === 'category-food' ? [{ postId: 'ad', adId: 'a' }] : [],
    }),
    'GET www/resources/api/GB/placements/ad/content': { id: 'ad', text: 'Taste it', link: 'quorvex://lists/cheese' },
  });
  expect(screen.getAllByText('Taste it')).toBeTruthy();
  // Only a category without subcategories lists all its offers.
  expect(requests).not.toContain(FEED);
  fireEvent.press(screen.getByText('Benefit 2'));
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 2) });
});

it('a late answer about what was asked before leaves out nothing', async () => {
  let answerLate = () => {};
  const late = new Promise<object>((resolve) => (answerLate = () => resolve(page())));
  await open('/categories/food', {
    [HUBS]: ({ params }: { params: { memberTargets: string } }) => (params.memberTargets === 'staff' ? page(1) : late),
  });
  act(() => useAuthStore.getState().setUserMemberTargets('staff'));
  await settleRoute();
  answerLate();
  await settleRoute();
  expect(screen.getAllByText('All tea')).toHaveLength(2);
});

it('shows what is new when it’s pulled down, and stops turning in a dead spot', async () => {
  const subcategories = [category(3, 'tea', food.id)];
  await open('/categories/food', {
    [`GET market/GB/categories/v2/${food.id}/subcategories`]: () =>
      onlineManager.isOnline() ? [...subcategories] : 500,
    [HUBS]: page(1),
  });
  subcategories.push(category(4, 'cake', food.id));
  const control = () => screen.UNSAFE_getByType(RefreshControl);
  onlineManager.setOnline(false);
  act(() => control().props.onRefresh());
  expect(control().props.refreshing).toBe(true);
  await settleRoute();
  expect(control().props.refreshing).toBe(false);
  act(() => onlineManager.setOnline(true));
  await settleRoute();
  expect(screen.getAllByText('All cake')).toHaveLength(2);
});
