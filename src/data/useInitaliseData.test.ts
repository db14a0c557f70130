import { act, waitFor } from '@testing-library/react-native';

import { promisesRun } from '@/testing/promisesRun';
import { renderData } from '@/testing/renderData';
import { requests, serve, signIn } from '@/testing/services';

import { useGetEnrichedPlacementsWithEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { useGetPayloadCMS } from './documents/documents';
import { HOME_DOCUMENT, promoCacheKey } from './prefetched';
import { useInitaliseData } from './useInitaliseData';

it('a start has what the first tab shows on its way, unless it’s told to wait', async () => {
  const [DOCUMENT, POSTS] = ['GET cms/api/app-homescreens', 'GET content/posts/home-feed'] as const;
  serve({ [DOCUMENT]: { docs: [] }, [POSTS]: { posts: [] } });
  signIn('ada');
  let withPrefetching = false;
  const { rerender } = renderData(() => useInitaliseData({ withPrefetching }));
  await act(promisesRun);
  expect(requests).toEqual([]);
  withPrefetching = true;
  rerender({});
  await act(promisesRun);
  expect(requests).toEqual(
    expect.arrayContaining([
      'GET market/GB/partners',
      'GET market/GB/categories/v2',
      'GET saved/saved-items',
      DOCUMENT,
      POSTS,
    ]),
  );

  const highlights = { placement: 'highlights', count: 10, uniqueCacheKey: promoCacheKey('home', 0) };
  const tab = renderData(() => [
    useGetEnrichedPlacementsWithEnrichedFeedPosts(highlights)[0].isPending,
    useGetPayloadCMS(HOME_DOCUMENT).isPending,
  ]);
  await waitFor(() => expect(tab.result.current).toEqual([false, false]));
  expect(requests.filter((name) => name === DOCUMENT || name === POSTS)).toHaveLength(2);
});
