import { act, waitFor } from '@testing-library/react-native';

import { renderData } from '@/testing/renderData';
import { aBenefit, aPartner, requests, sent, serve, uuid } from '@/testing/services';
import { queryClient } from '@/network';

import { useGetEnrichedBenefits } from '../benefits/enrichedBenefits';
import { useGetEnrichedFeed } from './enrichedFeed';
import { type FeedPage, getFeed, nextPageNumber, prependFeedFilters } from './feeds';

const address = (number: number) => `http://market.quorvex.localhost/GB/items/${number}`;
const item = (number: number) => `GET market/GB/items/${number}`;

const page = (items: unknown[], pageNumber = 1, totalPages = 1, entityType = 'BENEFIT') => ({
  entityType,
  items,
  pagination: { next: pageNumber < totalPages ? 'more' : null, pageNumber, totalPages, totalRecords: 0 },
});

const benefits = Object.fromEntries([1, 2, 3, 4].map((number) => [item(number), aBenefit(number)]));
const market = { ...benefits, 'GET market/GB/partners/aaaaaaaa-0000-4000-8000-000000000001': aPartner(1) };

const renderFeed = (options: Partial<Parameters<typeof useGetEnrichedFeed>[0]> = {}) =>
  renderData(() => {
    const [{ results }, loadMore, hasNextPage] = useGetEnrichedFeed({
      feedName: 'latest-benefits',
      feedParams: { pageSize: 3 },
      placeholderData: {},
      ...options,
    });
    const names = (results as { data?: { benefit?: { displayName: string } } | null }[]).map(
      ({ data }) => data && (data.benefit?.displayName ?? 'loading'),
    );
    return { names, loadMore, hasNextPage };
  });

const FEED = 'GET feeds/GB/feeds/latest-benefits';
const twoPages = {
  ...market,
  [FEED]: ({ params }: { params?: { pageNumber: number } }) =>
    params?.pageNumber === 1 ? page([address(1), 7, address(2)], 1, 2) : page([address(2), address(3)], 2, 2),
};

it.each([
  ['one below the other', false, ['Benefit 1', 'Benefit 2', 'Benefit 3']],
  ['one in place of the other', true, ['Benefit 2', 'Benefit 3']],
])('shows pages %s', async (_, limitNumberOfStoredPages, names) => {
  serve(twoPages);
  const { result } = renderFeed({ limitNumberOfStoredPages });
  expect(result.current.names).toEqual(['loading', 'loading', 'loading']);
  await waitFor(() => expect(result.current.names).toEqual(['Benefit 1', 'Benefit 2']));
  expect(result.current.hasNextPage).toBe(true);
  // The list tells more than once that its end is near.
  await act(() => Promise.all([result.current.loadMore(), result.current.loadMore()]));
  await waitFor(() => expect(result.current.names).toEqual(names));
  expect(requests.filter((name) => name.includes('/feeds/'))).toHaveLength(2);
  expect(result.current.hasNextPage).toBe(false);
  expect(sent[0]?.params).toEqual({ pageSize: 3, pageNumber: 1, memberTargets: 'student' });
  expect(requests.filter((name) => name === item(2))).toHaveLength(1);
});

it('goes on behind pages that are just being asked for anew', async () => {
  let held = Promise.resolve();
  serve({ ...twoPages, [FEED]: () => held.then(() => twoPages[FEED]) });
  const { result } = renderFeed({ limitNumberOfStoredPages: false });
  await waitFor(() => expect(result.current.names).toEqual(['Benefit 1', 'Benefit 2']));
  let answer = () => {};
  held = new Promise((resolve) => (answer = resolve));
  await act(async () => void queryClient.refetchQueries({ queryKey: ['get-feed'] }));
  await act(async () => void result.current.loadMore());
  answer();
  await waitFor(() => expect(result.current.names).toEqual(['Benefit 1', 'Benefit 2', 'Benefit 3']));
});

it.each([
  ['a list whose second item is no perk', page([address(1), address(2)], 1, 1, 'LIST_ITEM'), ['Benefit 1', null]],
  ['an item that is gone', page([address(9), address(1)]), [null, 'Benefit 1']],
  ['a kind that the app doesn’t know', page([address(1)], 1, 1, 'HOLOGRAM'), [undefined]],
  ['no such feed', 404, []],
  ['a filter that the web site refuses', 400, []],
  ['a web site that is down', 500, []],
])('%s', async (_, answer, names) => {
  const isList = typeof answer === 'object' && answer.entityType === 'LIST_ITEM';
  serve({
    ...market,
    ...(isList && { [item(1)]: { type: 'perk', data: aBenefit(1) }, [item(2)]: { type: 'offer', data: {} } }),
    'GET www/resources/api/GB/feed/similar-brands': answer,
  });
  const { result } = renderFeed({ feedName: 'similar-brands' });
  await waitFor(() => expect(result.current.names).toEqual(names));
  expect(requests[0]).toBe('GET www/resources/api/GB/feed/similar-brands');
});

it('a benefit that another section has got already isn’t asked for again', async () => {
  const known = `GET market/GB/benefits/${uuid('e', 1)}`;
  const answer = page([`http://market.quorvex.localhost/GB/benefits/${uuid('e', 1)}`, address(2)]);
  serve({ ...market, [known]: aBenefit(1), 'GET feeds/GB/feeds/latest-benefits': answer });
  const section = renderData(() => useGetEnrichedBenefits({ benefitIds: [uuid('e', 1)] }));
  await waitFor(() => expect(section.result.current[0]?.data).toBeTruthy());
  const { result } = renderFeed();
  await waitFor(() => expect(result.current.names).toEqual(['Benefit 1', 'Benefit 2']));
  expect(requests.filter((name) => name === known)).toHaveLength(1);
});

it('asks for nothing while it is switched off', () => {
  serve(market);
  expect(renderFeed({ enabled: false }).result.current.names).toEqual([]);
  expect(requests).toEqual([]);
});

it.each([
  ['more to come', page([], 1, 3), 2],
  [
    'the last of three',
    { ...page([], 3, 3), pagination: { ...page([]).pagination, next: 'x', pageNumber: 3 } },
    undefined,
  ],
  ['no feed', null, undefined],
])('after a page with %s', (_, feedPage, next) => expect(nextPageNumber(feedPage as FeedPage | null)).toBe(next));

it('fails for a caller who asks for a page that can’t be had', async () => {
  serve({ 'GET feeds/GB/feeds/latest-benefits': 500 });
  await expect(getFeed({ feedName: 'latest-benefits', feedParams: {} })).rejects.toThrow('500');
  expect(['food', 'cat-food'].map(prependFeedFilters)).toEqual(['cat-food', 'cat-food']);
});
