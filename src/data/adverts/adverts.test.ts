import { act, waitFor } from '@testing-library/react-native';

import { renderData } from '@/testing/renderData';
import { requests, sent, serve, signIn } from '@/testing/services';
import { calculateNavigationTarget } from './calculateNavigationTarget';
import { prefetchEnrichedFeedPosts, useGetEnrichedPlacementsWithEnrichedFeedPosts } from './enrichedPlacements';
import { buildFallbackPostsPathForKeywords } from './feedPosts';
import { useGetPlacementsQueryKeys } from './placements';

const PLACEMENTS = 'GET content/users/placements/highlights';
const POSTS = 'GET content/posts/category-feed/travel';
const request = { placement: 'highlights', keywords: 'category-travel', count: 3, uniqueCacheKey: 'home-0' };

const content = Object.fromEntries(
  ['ad-1', 'ad-2', 'p-1', 'p-2', 'p-3', 'p-4', 'p-5'].map((id) => [
    `GET www/resources/api/GB/placements/${id}/content`,
    { id, name: id },
  ]),
);
const posts = {
  posts: [{ id: 'v-1', type: 'video' }, ...[1, 2, 3, 4, 5, 6].map((number) => ({ id: `p-${number}`, type: 'image' }))],
};
const adverts = { placements: ['ad-1', 'ad-1', 'ad-2'].map((postId) => ({ postId, adId: 'a', clickUrl: null })) };

const renderSlots = () => renderData(() => useGetEnrichedPlacementsWithEnrichedFeedPosts(request)[0]);

it.each([
  ['adverts and posts', adverts, posts, ['ad-1', 'ad-2', 'p-1']],
  ['posts alone, when the ad server has nothing', 404, posts, ['p-1', 'p-2', 'p-3']],
  ['posts alone, when the ad server is down', 500, posts, ['p-1', 'p-2', 'p-3']],
  ['adverts alone, when the posts can’t be had', adverts, 500, ['ad-1', 'ad-2', undefined]],
])('the slots show %s', async (_, placementsAnswer, postsAnswer, ids) => {
  serve({ ...content, [PLACEMENTS]: placementsAnswer, [POSTS]: postsAnswer });
  const { result } = renderSlots();
  expect(result.current.data.map((slot) => slot?.stage)).toEqual(['loading', 'loading', 'loading']);
  await waitFor(() => expect(result.current.isPending).toBe(false));
  expect(result.current.data.map((slot) => slot?.data?.id)).toEqual(ids);
});

it('asks for the member, and once for each post that may be shown', async () => {
  serve({ ...content, [PLACEMENTS]: adverts, [POSTS]: posts });
  signIn('ada');
  const { result } = renderSlots();
  await waitFor(() => expect(result.current.data[0]?.data).toMatchObject({ id: 'ad-1', placementData: { adId: 'a' } }));
  expect(new Set(requests)).toEqual(new Set([PLACEMENTS, POSTS, ...Object.keys(content)]));
  expect(requests).toHaveLength(9);
  const [first] = sent.filter(({ url }) => url?.includes('/users/placements/'));
  expect(first).toMatchObject({
    params: { keywords: 'category-travel', count: 3 },
    headers: { Authorization: 'Bearer token', 'qx-region': 'GB' },
  });

  const { result: keys } = renderData(useGetPlacementsQueryKeys);
  expect(keys.current.getPlacementsQueryKey(request)).toEqual([
    'get-placements',
    'highlights',
    'GB',
    'category-travel',
    3,
    { isAuthenticated: 'auth0|ada' },
    { uniqueCacheKey: 'home-0' },
  ]);

  act(() => signIn('ben'));
  await waitFor(() => expect(requests.slice(9).sort()).toEqual([POSTS, PLACEMENTS]));
});

it('posts that start-up has ready aren’t asked for again by the home tab, which names no category', async () => {
  const HOME = 'GET content/posts/home-feed';
  serve({ ...content, [PLACEMENTS]: adverts, [HOME]: posts });
  await prefetchEnrichedFeedPosts({ count: 3, uniqueCacheKey: 'home-0' });
  const ready = [...requests];
  expect(ready).toContain('GET www/resources/api/GB/placements/p-1/content');
  const home = { ...request, keywords: 'category-all' };
  const { result } = renderData(() => useGetEnrichedPlacementsWithEnrichedFeedPosts(home)[0]);
  await waitFor(() => expect(result.current.data[2]?.data?.id).toBe('p-1'));
  expect(requests.filter((name) => ready.includes(name))).toEqual(ready);
});

it('each category fills its slots with posts of its own', async () => {
  const food = { posts: [{ id: 'p-5', type: 'image' }] };
  serve({ ...content, [POSTS]: posts, 'GET content/posts/category-feed/food': food });
  const { result } = renderData(() => [
    useGetEnrichedPlacementsWithEnrichedFeedPosts({ ...request, count: 1 })[0],
    useGetEnrichedPlacementsWithEnrichedFeedPosts({ ...request, count: 1, keywords: 'category-food' })[0],
  ]);
  await waitFor(() => expect(result.current.map(({ data }) => data[0]?.data?.id)).toEqual(['p-1', 'p-5']));
});

it('a page that the member draws anew has new adverts and posts', async () => {
  let round = 1;
  serve({
    ...content,
    [PLACEMENTS]: () => ({ placements: [{ postId: `ad-${round}` }] }),
    [POSTS]: () => ({ posts: [{ id: `p-${round}`, type: 'image' }] }),
  });
  const { result } = renderData(() => useGetEnrichedPlacementsWithEnrichedFeedPosts({ ...request, count: 2 }));
  const ids = () => result.current[0].data.map((slot) => slot?.data?.id);
  await waitFor(() => expect(ids()).toEqual(['ad-1', 'p-1']));
  round = 2;
  await act(() => result.current[1]());
  await waitFor(() => expect(ids()).toEqual(['ad-2', 'p-2']));
});

it.each([
  [undefined, 'posts/home-feed'],
  ['category-all', 'posts/home-feed'],
  ['category-', 'posts/home-feed'],
  ['sports', 'posts/home-feed'],
  ['category-food-drink', 'posts/category-feed/food-drink'],
  ['list-a/b', 'posts/category-feed/a%2Fb'],
])('posts for the keywords %s come from %s', (keywords, path) =>
  expect(buildFallbackPostsPathForKeywords(keywords)).toBe(path),
);

const partnerId = '1';

it.each([
  [{ type: 'competition', benefitId: '2', partnerId, link: '/giveaways/7' }, '/giveaways/7'],
  [
    { benefitId: '2', partnerId, link: '/lists/a' },
    { pathname: '/partners/[id]/view', params: { id: '1', benefitId: '2' } },
  ],
  [
    { benefitId: '', subdomain: 'larkfield', partnerId },
    { pathname: '/partners/[id]/view', params: { id: '1' } },
  ],
  [{ partnerId, link: '/lists/a' }, '/lists/a'],
  [{ partnerId, link: '' }, undefined],
  [{ type: 'competition', partnerId }, undefined],
])('a press on %j leads to %j', (card, href) =>
  expect(calculateNavigationTarget({ id: 'p', content: { text: '', ...card } })).toEqual(href),
);
