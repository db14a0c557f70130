import { fireEvent, screen } from '@testing-library/react-native';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, uuid } from '@/testing/services';
import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';

import { CategoryScreen } from './CategoryScreen';
import { ListStack } from './ListStack';

const category = (number: number, name: string, parentCategoryId: string | null = null) => ({
  ...{ id: uuid('d', number), isEnabled: true, name, displayName: `All ${name}`, parentCategoryId, order: number },
});

const page = (...numbers: number[]) => ({
  entityType: 'BENEFIT',
  items: numbers.map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: numbers.length },
});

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
  [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1),
};

const open = (path: string, answers: object) =>
  openRoute({ 'categories/_layout': ListStack, 'categories/[id]': CategoryScreen }, path, { ...world, ...answers });

const NO_OFFERS = 'There are no offers available at the moment.';

it.each([
  ['a category with offers', '/categories/travel', page(1), 'Benefit 1'],
  ['a hub’s name for a category', '/categories/cat-travel', page(1), 'Benefit 1'],
  ['a category without any', '/categories/travel', page(), NO_OFFERS],
  ['an unknown category', '/categories/nope', page(1), NO_OFFERS],
])('opens %s', async (_, path, feed, text) => {
  await open(path, { [FEED]: feed });
  expect(screen.getByText(text)).toBeTruthy();
});

it('says that it can’t be reached, not that there is nothing, and tries again', async () => {
  let feed: object | number = 500;
  await open('/categories/travel', { [FEED]: () => feed });
  expect(screen.queryByText(NO_OFFERS)).toBeNull();
  feed = page(1);
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it.each([
  ['subcategory-pill-', `/categories/${uuid('d', 3)}`],
  ['See all', '/categories/tea'],
])('has a hub and a link for each subcategory that has offers: %s', async (name, path) => {
  const app = await open('/categories/food', {
    [HUBS]: ({ params }: { params: { filters: string } }) => (params.filters === 'cat-tea' ? page(1) : page()),
  });
  expect(screen.getAllByText('All tea')).toHaveLength(2);
  expect(screen.queryByText('All cake')).toBeNull();
  fireEvent.press(name === 'See all' ? screen.getByText(name) : screen.getByTestId(new RegExp(name)));
  expect(app.getPathname()).toBe(path);
});
