import { onlineManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { queryClient } from '@/network';
import { renderData } from '@/testing/renderData';
import { aBenefit, aPartner, requests, sent, serve, signIn, uuid } from '@/testing/services';

import { useGetEnrichedPlacementsWithEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { useGetBenefit, useGetBenefitAccessDetails } from './benefits/benefits';
import { useGetEnrichedBenefits } from './benefits/enrichedBenefits';
import { useGetPartnerBenefits } from './benefits/partnerBenefits';
import { useGetRecommendations } from './benefits/recommendations';
import { useGetCategories, useGetCategory, useGetSubcategories } from './brands/categories';
import { useGetAllPartners, useGetPartner } from './brands/partners';
import { useGetPayloadCMS, useGetPayloadCMSCustomEndpoint } from './documents/documents';
import { useGetEnrichedFeed } from './feeds/enrichedFeed';
import { useGetFeed } from './feeds/feeds';
import { useGetList } from './feeds/lists';
import { useGetPost } from './feeds/posts';
import { useGetGiveaway } from './giveaways/giveaways';
import { useGetSaved } from './saved/savedItems';

const hang = () => {
  throw new AxiosError('timeout of 10000ms exceeded', AxiosError.ECONNABORTED);
};

const LISTS: [name: string, requests: number, useList: () => unknown][] = [
  ['documents', 1, () => useGetPayloadCMS({ collectionSlug: 'app-homescreens' })],
  ['settings', 1, () => useGetPayloadCMSCustomEndpoint({ endpoint: '/api/globals/prompts' })],
  ['offers', 1, () => useGetFeed({ feedName: 'new', feedParams: {} })],
  ['a brand’s offers', 1, () => useGetPartnerBenefits({ partnerId: uuid('a', 1) })],
  ['recommendations', 1, () => useGetRecommendations({ recommendationId: 'for-you' })],
  ['adverts and posts', 2, () => useGetEnrichedPlacementsWithEnrichedFeedPosts({ placement: 'highlights', count: 1 })],
];

it.each(LISTS)('a page waits ten seconds for %s, and goes on without them', async (_, times, useList) => {
  serve(new Proxy({}, { get: () => hang }));
  signIn('ada');
  renderData(useList);
  await waitFor(() => expect([sent.length > 0, queryClient.isFetching()]).toEqual([true, 0]));
  expect(sent.map(({ timeout }) => timeout)).toEqual(Array(times).fill(10_000));
});

const answers = {
  'GET cms/api/app-homescreens': { docs: [] },
  'GET cms/api/globals/prompts': {},
  'GET feeds/GB/feeds/new': {
    entityType: 'BENEFIT',
    items: [],
    pagination: { pageNumber: 1, totalPages: 1, totalRecords: 0 },
  },
  'GET feeds/GB/resolved-feeds/latest-benefits': { items: [] },
  'GET recs/recommendations': [],
  'GET content/users/placements/highlights': { placements: [] },
  'GET content/posts/home-feed': { posts: [] },
  'GET market/GB/partners': [],
  'GET market/GB/categories/v2': [],
  'GET saved/saved-items': [],
};

it.each([
  ...LISTS,
  ['brands', 1, () => useGetAllPartners()] as const,
  ['categories', 1, () => useGetCategories()] as const,
  ['what the member has saved', 1, () => useGetSaved()] as const,
])('after an outage a page gets %s without being asked', async (_, times, useList) => {
  let isDown = true;
  serve(Object.fromEntries(Object.entries(answers).map(([name, answer]) => [name, () => (isDown ? 503 : answer)])));
  signIn('ada');
  jest.useFakeTimers();
  renderData(useList);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  isDown = false;
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  jest.useRealTimers();
  const answered = queryClient.getQueryCache().findAll({ predicate: ({ state }) => state.status === 'success' });
  expect(answered).toHaveLength(times);
});

function useContentOfEditors() {
  const all = [
    useGetPayloadCMS({ collectionSlug: 'app-homescreens' }),
    useGetPayloadCMSCustomEndpoint({ endpoint: '/api/globals/prompts' }),
    useGetAllPartners(),
    useGetPartner({ partnerId: uuid('a', 1) }),
    useGetCategories(),
    useGetCategory({ identifier: uuid('d', 1) }),
    useGetSubcategories({ identifier: uuid('d', 1) }),
    useGetList({ listId: 'summer' }),
    useGetPost({ postId: 'news' }),
    useGetGiveaway({ giveawayId: 'g1' }),
  ];
  return all.map(({ data, fetchStatus }) => data !== undefined && fetchStatus);
}

it('a phone that takes itself for offline, as behind some hotspots, shows what editors have made', async () => {
  serve({
    'GET cms/api/app-homescreens': { docs: [] },
    'GET market/GB/partners': [],
    'GET market/GB/categories/v2': [],
  });
  onlineManager.setOnline(false);
  const { result } = renderData(useContentOfEditors);
  await waitFor(() => expect(new Set(result.current)).toEqual(new Set(['idle']))).finally(() =>
    onlineManager.setOnline(true),
  );
});

const useContent = () => [
  useGetPayloadCMS({ collectionSlug: 'app-homescreens' }),
  useGetPartner({ partnerId: uuid('a', 1) }),
  useGetPartnerBenefits({ partnerId: uuid('a', 1) }),
  useGetCategory({ identifier: uuid('d', 1) }),
  useGetSubcategories({ identifier: uuid('d', 1) }),
  useGetBenefit({ benefitId: uuid('e', 1) }),
  useGetBenefitAccessDetails({ benefitId: uuid('e', 1) }),
  useGetFeed({ feedName: 'new', feedParams: {} }),
  useGetList({ listId: 'summer' }),
  useGetPost({ postId: 'news' }),
  useGetGiveaway({ giveawayId: 'g1' }),
];

it('nonsense, as from a hotspot that wants a sign-in, isn’t taken for "not found", which would stay', async () => {
  serve(new Proxy({}, { get: () => () => 'Sign in to go on' }));
  const { result } = renderData(useContent);
  await waitFor(() => expect(new Set(result.current.map(({ isError }) => isError))).toEqual(new Set([true])));
  expect(result.current.filter(({ data }) => data !== undefined)).toEqual([]);
});

const [brand, parent, listed, inFeed] = [uuid('a', 1), uuid('d', 1), uuid('e', 1), uuid('e', 2)] as const;
const category = (number: number, parentCategoryId: string | null) => ({
  ...{ id: uuid('d', number), isEnabled: true, name: `c${number}`, order: number, parentCategoryId },
  displayName: `Category ${number}`,
});

function useLists() {
  const lists = [useGetAllPartners(), useGetCategories(), useGetPartnerBenefits({ partnerId: brand })];
  return [...lists, ...useGetEnrichedBenefits({ benefitIds: [inFeed] })].every(({ data }) => data);
}

function useItems() {
  useGetEnrichedFeed({ feedName: 'new', feedParams: {} });
  return {
    brand: useGetPartner({ partnerId: brand }).data?.displayName,
    category: useGetCategory({ identifier: parent }).data?.displayName,
    subcategory: useGetSubcategories({ identifier: parent }).data?.[0]?.displayName,
    offer: useGetBenefit({ benefitId: listed }).data?.displayName,
  };
}

it('what a page takes from a list of yesterday shows at once, and is asked for anew', async () => {
  serve({
    'GET market/GB/partners': [aPartner(1)],
    'GET market/GB/categories/v2': [category(1, null), category(2, parent)],
    'GET feeds/GB/resolved-feeds/latest-benefits': { items: [aBenefit(1)] },
    [`GET market/GB/benefits/${inFeed}`]: aBenefit(2),
    'GET feeds/GB/feeds/new': {
      entityType: 'BENEFIT',
      items: [`${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${inFeed}`],
      pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
    },
  });
  const lists = renderData(useLists);
  await waitFor(() => expect(lists.result.current).toBe(true));
  lists.unmount();
  for (const { queryKey } of queryClient.getQueryCache().getAll()) {
    queryClient.setQueryData(queryKey, (answer: unknown) => answer, { updatedAt: Date.now() - 86_400_000 });
  }
  requests.length = 0;
  const { result } = renderData(useItems);
  expect(result.current).toEqual({
    brand: 'Brand 1',
    category: 'Category 1',
    subcategory: 'Category 2',
    offer: 'Benefit 1',
  });
  await waitFor(() =>
    expect(requests).toEqual(
      expect.arrayContaining([
        `GET market/GB/partners/${brand}`,
        `GET market/GB/categories/v2/${parent}`,
        `GET market/GB/categories/v2/${parent}/subcategories`,
        `GET market/GB/benefits/${listed}`,
        `GET market/GB/benefits/${inFeed}`,
      ]),
    ),
  );
});
