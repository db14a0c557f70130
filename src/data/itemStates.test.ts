import { onlineManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network';
import { renderData } from '@/testing/renderData';
import { aBenefit, aPartner, requests, serve, signIn, uuid } from '@/testing/services';
import { useGetBenefit } from './benefits/benefits';
import { useGetRecommendations } from './benefits/recommendations';
import { useGetEnrichedFeed } from './feeds/enrichedFeed';
import { refetchMissing } from './refetch';
import { stageOf } from './stage';

const item = `GET market/GB/benefits/${uuid('e', 1)}`;
const feed = {
  entityType: 'BENEFIT',
  items: [`http://market.quorvex.localhost/GB/benefits/${uuid('e', 1)}`],
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
};

function useItem() {
  const query = useGetBenefit({ benefitId: uuid('e', 1) });
  return { stage: stageOf(query), data: query.data };
}

function useItemOfFeed() {
  const [{ results }] = useGetEnrichedFeed({ feedName: 'new', feedParams: { pageSize: 1 }, placeholderData: {} });
  return results[0];
}

it.each([
  ['a single item', useItem],
  ['an item of a list, whose place is kept', useItemOfFeed],
])(
  'what has failed isn’t loading while it’s asked for once more: %s',
  async (_, useLookup: () => { stage?: string; data?: unknown } | undefined) => {
    let answer: number | object = 500;
    serve({ 'GET feeds/GB/feeds/new': feed, [item]: () => answer });
    const seen: string[] = [];
    renderData(() => {
      const { stage = 'loading', data } = useLookup() ?? {};
      const now = stage === 'unreachable' && data ? 'an empty card' : stage;
      if (seen.at(-1) !== now) seen.push(now);
    });
    await waitFor(() => expect(seen).toEqual(['loading', 'unreachable']));
    answer = aBenefit(1);
    await act(() => queryClient.refetchQueries({ type: 'active' }));
    expect(seen).toEqual(['loading', 'unreachable', 'there']);
  },
);

const FEED = 'GET feeds/GB/feeds/new';
const RECOMMENDATIONS = 'GET recs/recommendations';
const brand = `GET market/GB/partners/${uuid('a', 1)}`;

function useFeed() {
  const [{ results, isUnreachable }] = useGetEnrichedFeed({ feedName: 'new', feedParams: { pageSize: 1 } });
  return { results, isLost: isUnreachable, refetch: (): Promise<unknown> => refetchMissing() };
}

function useRecommended() {
  const { result, stage, refetch } = useGetRecommendations({ recommendationId: 'for-you', size: 1 });
  return { results: result, isLost: stage === 'unreachable', refetch };
}

it.each([
  ['a feed', useFeed, FEED],
  ['the items of a feed', useFeed, item],
  ['recommendations', useRecommended, RECOMMENDATIONS],
  ['what is recommended', useRecommended, item],
  ['the brands of what is recommended', useRecommended, brand],
])('%s that can’t be had: the page says so, and trying again brings them', async (_, useList, lost) => {
  const recommended = [{ Id: uuid('e', 1) }];
  const answers = { [FEED]: feed, [RECOMMENDATIONS]: recommended, [item]: aBenefit(1), [brand]: aPartner(1) };
  let isDown = true;
  serve({ ...answers, [lost]: () => (isDown ? 500 : answers[lost]!) });
  signIn('ada');
  const { result } = renderData(useList);
  const shown = () => [result.current.isLost, result.current.results.map(({ data }) => data?.benefit?.displayName)];
  expect(shown()).toEqual([false, [undefined]]);
  await waitFor(() => expect(result.current.isLost).toBe(true));
  expect(requests.filter((name) => name === lost)).toHaveLength(4); // more would take minutes
  isDown = false;
  await act(() => result.current.refetch());
  await waitFor(() => expect(shown()).toEqual([false, ['Benefit 1']]));
});

it.each([
  ['a feed', useFeed],
  ['recommendations', useRecommended],
])('an offer of %s has its brand, though that couldn’t be had for a moment', async (_, useList) => {
  const failures = [500, 500];
  serve({
    ...{ [FEED]: feed, [RECOMMENDATIONS]: [{ Id: uuid('e', 1) }], [item]: aBenefit(1) },
    [brand]: () => failures.pop() ?? aPartner(1),
  });
  signIn('ada');
  const { result } = renderData(useList);
  await waitFor(() => expect(result.current.results[0]?.data?.partner?.displayName).toBe('Brand 1'));
});

it('one item that can’t be had doesn’t hide the others, nor those on their way', async () => {
  let answer = (_: object) => {};
  serve({
    [RECOMMENDATIONS]: [1, 2].map((number) => ({ Id: uuid('e', number) })),
    [item]: () => new Promise<object>((resolve) => (answer = resolve)),
    [`GET market/GB/benefits/${uuid('e', 2)}`]: 500,
  });
  signIn('ada');
  const { result } = renderData(useRecommended);
  await waitFor(() => expect(result.current.results[1]?.isError).toBe(true));
  expect(result.current.isLost).toBe(false);
  answer(aBenefit(1));
  await waitFor(() => expect(result.current.results[0]?.data?.benefit?.displayName).toBe('Benefit 1'));
  expect(result.current.isLost).toBe(false);
});

it('a feed says that there is no connection, and comes with it', async () => {
  serve({ [FEED]: feed, [item]: aBenefit(1) });
  onlineManager.setOnline(false);
  const { result } = renderData(useFeed);
  expect(result.current.isLost).toBe(true);
  act(() => onlineManager.setOnline(true));
  await waitFor(() => expect(result.current.results[0]?.data?.benefit?.displayName).toBe('Benefit 1'));
  expect(result.current.isLost).toBe(false);
});
