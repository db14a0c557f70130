import type { Query } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';
import { renderData } from '@/testing/renderData';
import { aBenefit, requests, sent, serve, signIn, uuid } from '@/testing/services';
import { useGetEnrichedFeed } from '../feeds/enrichedFeed';
import { useGetBenefit } from './benefits';
import { useGetEnrichedBenefits } from './enrichedBenefits';
import { useGetPartnerBenefits } from './partnerBenefits';
import { useGetRecommendations } from './recommendations';

it.each([
  [uuid('a', 1), ['Benefit 1'], 1],
  [uuid('A', 1), [], 0],
])('benefits of the brand %s', async (partnerId, names, count) => {
  serve({ 'GET feeds/GB/resolved-feeds/latest-benefits': { items: [aBenefit(1), { id: 'broken' }] } });
  const { result } = renderData(() => useGetPartnerBenefits({ partnerId }));
  await waitFor(() => expect(result.current.data?.map(({ displayName }) => displayName)).toEqual(names));
  expect(requests).toHaveLength(count);
});

it.each([
  ['GB', ['GET feeds/GB/resolved-feeds/latest-benefits']],
  ['DE', ['GET feeds/GB/resolved-feeds/latest-benefits', `GET market/DE/benefits/${uuid('e', 1)}`]],
])('a benefit that a list of its region holds needs no request of its own: %s', async (regionCode, expected) => {
  serve({ 'GET feeds/GB/resolved-feeds/latest-benefits': { items: [aBenefit(1, { channel: null })] } });
  const list = renderData(() => useGetPartnerBenefits({ partnerId: uuid('a', 1) }));
  await waitFor(() => expect(list.result.current.data).toHaveLength(1));
  const { result } = renderData(() => useGetBenefit({ benefitId: uuid('e', 1), regionCode }));
  expect(result.current.data?.channel).toBe(regionCode === 'GB' ? 'online' : undefined);
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect(requests).toEqual(expected);
});

it('whoever opens a benefit from a feed doesn’t wait for it', async () => {
  serve({
    'GET feeds/GB/feeds/new': {
      entityType: 'BENEFIT',
      items: ['http://market.quorvex.localhost/GB/items/1'],
      pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
    },
    'GET market/GB/items/1': aBenefit(1),
  });
  const feed = renderData(() => useGetEnrichedFeed({ feedName: 'new', feedParams: {} })[0].results[0]?.data);
  await waitFor(() => expect(feed.result.current).toBeTruthy());
  const { result } = renderData(() => useGetBenefit({ benefitId: uuid('e', 1) }));
  expect(result.current.data?.displayName).toBe('Benefit 1');
});

it('sections that ask for the same benefit at the same moment share the request', async () => {
  const address = `market/GB/benefits/${uuid('e', 1)}`;
  serve({
    'GET feeds/GB/feeds/new': {
      entityType: 'BENEFIT',
      items: [`${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', 1)}`],
      pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
    },
    [`GET ${address}`]: () => new Promise((answer) => setTimeout(() => answer(aBenefit(1)), 100)),
  });
  const { result } = renderData(() => [
    useGetEnrichedFeed({ feedName: 'new', feedParams: {} })[0].results[0]?.data?.benefit?.displayName,
    useGetBenefit({ benefitId: uuid('e', 1) }).data?.displayName,
    useGetEnrichedBenefits({ benefitIds: [uuid('e', 1)] })[0]?.data?.benefit.displayName,
  ]);
  await waitFor(() => expect(result.current).toEqual(['Benefit 1', 'Benefit 1', 'Benefit 1']));
  expect(requests.filter((name) => name.endsWith(address))).toHaveLength(1);
});

it('a benefit starts as the newest of several lists has it', async () => {
  serve({
    'GET feeds/GB/resolved-feeds/latest-benefits': { items: [aBenefit(1, { displayName: '10% off' })] },
    [`GET market/GB/benefits/${uuid('e', 1)}`]: aBenefit(1, { displayName: '20% off' }),
  });
  const list = renderData(() => useGetPartnerBenefits({ partnerId: uuid('a', 1) }));
  await waitFor(() => expect(list.result.current.data).toHaveLength(1));
  const [{ queryKey }] = queryClient.getQueryCache().getAll() as [Query];
  act(() => void queryClient.setQueryData(queryKey, (items: unknown) => items, { updatedAt: Date.now() - 60_000 }));
  const saved = renderData(() => useGetEnrichedBenefits({ benefitIds: [uuid('e', 1)] }));
  await waitFor(() => expect(saved.result.current[0]?.data).toBeTruthy());
  const { result } = renderData(() => useGetBenefit({ benefitId: uuid('e', 1) }));
  expect(result.current.data?.displayName).toBe('20% off');
});

const recommended = (benefit: number, item_id: string) => ({ Id: uuid('e', benefit), item_id });

const recommendations = {
  'GET recs/recommendations': [
    recommended(1, 'a'),
    recommended(2, 'a'),
    recommended(3, 'b'),
    recommended(4, ''),
    recommended(5, ''),
  ],
  ...Object.fromEntries(
    [1, 2, 4, 5].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)]),
  ),
};

const profile = '00112233-4455-6677-8899-aabbccddeeff';

it.each([
  ['the member', 'ada', undefined, { memberId: 'id-ada' }],
  ['a profile, whoever is signed in', 'ada', profile, { base64Id: 'MyIRAFVEd2aImaq7zN3u_w==' }],
  ['a profile, for a visitor', null, profile, { base64Id: 'MyIRAFVEd2aImaq7zN3u_w==' }],
])('recommends to %s, each item once, without those that are gone', async (_, name, anonUserId, whom) => {
  serve(recommendations);
  signIn(name);
  const { result } = renderData(() => useGetRecommendations({ recommendationId: 'for-you', size: 4, anonUserId }));
  const names = () => result.current.result.map(({ data }) => data && data.benefit.displayName);
  expect(names()).toEqual(Array(4).fill(undefined));
  await waitFor(() => expect(names()).toEqual(['Benefit 1', null, 'Benefit 4', 'Benefit 5']));
  expect(sent[0]?.params).toEqual({
    recommendationId: 'for-you',
    regionCode: 'GB',
    size: 4,
    allowedAttributes: ['Id'],
    ...whom,
  });
});

it('recommends what suits each, also of one list', async () => {
  const suits = ({ params }: { params: { memberId?: string } }) => [recommended(params.memberId ? 1 : 4, '')];
  serve({ ...recommendations, 'GET recs/recommendations': suits });
  signIn('ada');
  const { result } = renderData(() => [
    useGetRecommendations({ recommendationId: 'for-you', size: 1 }),
    useGetRecommendations({ recommendationId: 'for-you', size: 1, anonUserId: profile }),
  ]);
  const names = () => result.current.map((list) => list.result[0]?.data?.benefit.displayName);
  await waitFor(() => expect(names()).toEqual(['Benefit 1', 'Benefit 4']));
});

it('asks anew for another member, and for another status', async () => {
  const FEED = 'GET feeds/GB/resolved-feeds/latest-benefits';
  serve({ ...recommendations, [FEED]: { items: [] } });
  signIn('ada');
  useAuthStore.setState({ userMemberTargets: 'student' });
  renderData(() => useGetRecommendations({ recommendationId: 'for-you', size: 4 }));
  renderData(() => useGetPartnerBenefits({ partnerId: uuid('a', 1) }));
  renderData(() => useGetEnrichedFeed({ feedName: 'new', feedParams: {} }));
  const whom = () => sent.map(({ params }) => params?.memberId ?? params?.memberTargets).filter(Boolean);
  await waitFor(() => expect(whom()).toEqual(['id-ada', 'student', 'student']));
  act(() => {
    signIn('ben');
    useAuthStore.setState({ userMemberTargets: 'graduate' });
  });
  await waitFor(() => expect(whom().slice(3)).toEqual(['id-ben', 'graduate', 'graduate']));
  act(() => useAuthStore.setState({ userMemberTargets: 'student' }));
});

it('has nothing to recommend to a visitor without a profile', () => {
  serve(recommendations);
  signIn(null);
  const { result } = renderData(() => useGetRecommendations({ recommendationId: 'for-you', size: 2 }));
  expect(result.current.result.map(({ data }) => data)).toEqual([undefined, undefined]);
  expect(result.current.stage).toBe('off');
  expect(requests).toEqual([]);
});
