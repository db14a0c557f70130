import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network';

import { getBenefit } from '../benefits/benefits';
import { fetchEnrichedBenefit } from '../benefits/enrichedBenefits';
import { promisesRun } from '@/testing/promisesRun';
import { renderData } from '@/testing/renderData';
import { aBenefit, aPartner, requests, sent, serve, uuid } from '@/testing/services';
import {
  getCategory,
  isTopLevelCategory,
  prefetchCategories,
  trimCategoryName,
  useGetSubcategories,
} from './categories';
import { getEnrichedPartner } from './enrichedPartner';
import { getPartner, prefetchPartners, useGetAllPartners, usePrefetchPartners } from './partners';
import { recordsOf } from './recordMap';

const MINUTE = 60_000;

const partners = [
  aPartner(1, { defaultPerkSubdomain: 'larkfield' }),
  aPartner(2, { isEnabled: false, defaultPerkSubdomain: 'lantern' }),
  aPartner(3, { id: uuid('A', 3), defaultPerkSubdomain: 'capital' }),
  aPartner(4, { defaultPerkSubdomain: 'Tessel' }),
  aPartner(5, { defaultPerkSubdomain: 'twice' }),
  aPartner(6, { defaultPerkSubdomain: 'twice' }),
  { displayName: 'no identifier' },
];

it.each([
  ['an identifier', uuid('a', 1), 'Brand 1'],
  ['its name in links', 'larkfield', 'Brand 1'],
  ['that name in capitals', 'LARKfield', 'Brand 1'],
  ['a name that two have', 'twice', 'Brand 6'],
])('the region’s list answers for %s', async (_, partnerId, displayName) => {
  serve({ 'GET market/GB/partners': partners });
  await prefetchPartners();
  expect(await getPartner({ partnerId })).toMatchObject({ displayName });
  expect(requests).toEqual(['GET market/GB/partners']);
});

it.each([
  ['a disabled one', uuid('a', 2)],
  ['its name', 'lantern'],
  ['an identifier in capitals', uuid('A', 3)],
  ['a name that the service writes in capitals', 'Tessel'],
  ['a name that every object has', 'constructor'],
])('the service itself is asked for %s', async (_, partnerId) => {
  serve({ 'GET market/GB/partners': partners });
  await prefetchPartners();
  expect(await getPartner({ partnerId })).toBeNull();
  expect(requests).toEqual(['GET market/GB/partners', `GET market/GB/partners/${partnerId}`]);
});

it('a count of the region’s brands takes nothing else for one', async () => {
  serve({ 'GET market/GB/partners': partners });
  const { result } = renderData(() => useGetAllPartners({ select: recordsOf }));
  await waitFor(() => expect(result.current.data).toHaveLength(4));
});

it('asks for one brand once the list is old', async () => {
  serve({ 'GET market/GB/partners': partners });
  await prefetchPartners();
  const [key] = queryClient.getQueryCache().getAll();
  queryClient.setQueryData(key!.queryKey, (list: object) => list, { updatedAt: Date.now() - 40 * MINUTE });
  expect(await getPartner({ partnerId: 'larkfield' })).toBeNull();
});

it.each([
  ['never grows old while the app runs', [200, 200], 35],
  ['comes soon after a failure', [500, 500, 500, 500, 200], 0.5],
  ['comes a minute after a refusal', [403, 403, 403, 403, 200], 1.5],
])('the list %s', async (_, statuses, minutes) => {
  const answers = statuses.map((status) => (status === 200 ? partners : status));
  serve({ 'GET market/GB/partners': () => answers.shift() ?? 500 });
  jest.useFakeTimers();
  renderData(() => usePrefetchPartners());
  await act(() => jest.advanceTimersByTimeAsync(minutes * MINUTE));
  jest.useRealTimers();
  expect(answers).toEqual([]);
  expect(requests).toHaveLength(statuses.length);
});

it('ten benefits of a fresh start cause no request for a single brand', async () => {
  const numbers = Array.from({ length: 10 }, (_, index) => index + 1);
  const benefits = numbers.map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)]);
  serve({
    'GET market/GB/partners': async () => {
      await waitFor(() => expect(requests.length).toBeGreaterThan(10));
      await promisesRun(); // all benefits are there now
      return numbers.map((number) => aPartner(number));
    },
    ...Object.fromEntries(benefits),
  });
  const list = prefetchPartners();
  const enriched = await Promise.all(
    numbers.map((number) => fetchEnrichedBenefit({ benefitId: uuid('e', number), regionCode: 'GB' })),
  );
  await list;
  expect(enriched.map((item) => item?.partner?.displayName)).toEqual(numbers.map((number) => `Brand ${number}`));
  expect(requests).toHaveLength(11);
});

it('a brand and a category come by themselves when the lists of all of them hang', async () => {
  const never = () => new Promise<object>(() => {});
  serve({
    'GET market/GB/partners': never,
    'GET market/GB/categories/v2': never,
    [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
    [`GET market/GB/categories/v2/${uuid('d', 1)}`]: category(1, 'food-drink'),
  });
  jest.useFakeTimers();
  void prefetchPartners();
  void prefetchCategories();
  const both = Promise.all([getPartner({ partnerId: uuid('a', 1) }), getCategory({ identifier: uuid('d', 1) })]);
  const show = jest.fn();
  void both.then((found) => show(found.map((one) => one?.displayName)));
  await jest.advanceTimersByTimeAsync(8000);
  jest.useRealTimers();
  expect(show).toHaveBeenCalledWith(['Brand 1', 'food-drink']);
});

it('text from links stays inside its place in the address', async () => {
  serve({});
  expect(await getPartner({ partnerId: '../account/member?x=1#' })).toBeNull();
  expect(await getBenefit({ benefitId: '..' })).toBeNull();
  expect(await getCategory({ identifier: '' })).toBeNull();
  expect(sent.map(({ url }) => new URL(url!).pathname)).toEqual(['/GB/partners/..%2Faccount%2Fmember%3Fx%3D1%23']);
});

const category = (number: number, name: string) => ({
  id: uuid('d', number),
  isEnabled: true,
  name,
  displayName: name,
  order: number,
  parentCategoryId: null,
});

it('subcategories stand in the editors’ order, without those that are switched off', async () => {
  const path = `GET market/GB/categories/v2/${uuid('d', 1)}/subcategories`;
  serve({ [path]: [category(4, 'tea'), { ...category(2, 'juice'), isEnabled: false }, category(3, 'coffee')] });
  const { result } = renderData(() => useGetSubcategories({ identifier: uuid('d', 1) }));
  await waitFor(() => expect(result.current.data?.map(({ name }) => name)).toEqual(['coffee', 'tea']));
});

it('names the categories of a brand, with a gap for one that is gone', async () => {
  serve({
    'GET market/GB/partners': [aPartner(1, { categoryIds: [uuid('d', 9), uuid('d', 1)] })],
    'GET market/GB/categories/v2': [category(1, 'food-drink')],
  });
  await Promise.all([prefetchPartners(), prefetchCategories()]);
  expect(await getEnrichedPartner({ partnerId: uuid('a', 1) })).toMatchObject({
    displayName: 'Brand 1',
    categoryNames: [undefined, 'food-drink'],
  });
  expect(await getEnrichedPartner({ partnerId: 'nobody' })).toEqual({ categoryNames: [] });
  expect(await getCategory({ identifier: 'FOOD-drink' })).toMatchObject({ id: uuid('d', 1) });
});

it.each([
  [{ parentCategoryId: null }, true],
  [{ parentCategoryId: '' }, true],
  [{ parentCategoryId: 'x' }, false],
  [{}, false],
])('%j is a top-level category: %s', (value, isTop) => expect(isTopLevelCategory(value)).toBe(isTop));

it('only takes a prefix off a category name', () => {
  expect(['cat-food', 'category-all', 'food'].map(trimCategoryName)).toEqual(['food', 'category-all', 'food']);
});
