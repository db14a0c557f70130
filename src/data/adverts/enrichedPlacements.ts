import { useQueries, useQuery } from '@tanstack/react-query';

import { useAuth0Store } from '@/identity';
import { queryClient } from '@/network';

import { SELDOM_CHANGED } from '../freshness';
import { type Combine, combineStates, placeholderIds, settled } from '../itemStates';
import { regionNow } from '../region';
import { type FeedPostsRequest, enoughPosts, feedPostIdsOptions } from './feedPosts';
import { type PlacementContent, placementContentOptions } from './placementContent';
import { type Placement, type PlacementsRequest, placementsOptions, useAudience } from './placements';
import { type EnrichedPlacement, type PlacementState, combineEnrichedPlacementsAndEnrichedFeedPosts } from './slots';

const toPost = (content: PlacementContent | null): EnrichedPlacement | null => {
  if (!content) return null;
  const { id, ...card } = content;
  return { id, content: card };
};

const toAdvert =
  ({ postId, ...placementData }: Placement) =>
  (content: PlacementContent | null): EnrichedPlacement | null => {
    const post = toPost(content);
    return post && { ...post, id: postId, placementData };
  };

function distinct(placements: Placement[]) {
  const posts = new Set<string>();
  return placements.filter(({ postId }) => !posts.has(postId) && posts.add(postId));
}

/** The adverts of a place, in order; while they are being chosen, as many placeholders as were asked for. */
export function useGetEnrichedPlacements<Combined = PlacementState[]>({
  combine,
  ...request
}: PlacementsRequest & { combine?: Combine<EnrichedPlacement | null, Combined> }) {
  const audience = useAudience(request.regionCode);
  const list = useQuery(placementsOptions(request, audience));
  const placements = settled(list);
  const queries = placements
    ? distinct(placements).map((placement) => ({
        ...placementContentOptions(audience.regionCode, placement.postId),
        select: toAdvert(placement),
      }))
    : placeholderIds(request.count).map((id) => ({
        ...placementContentOptions(audience.regionCode, id),
        select: toPost,
      }));
  return [useQueries({ queries, combine: combineStates(combine) }), list.refetch] as const;
}

/** Posts that fill slots without an advert. */
function useGetEnrichedFeedPosts(request: FeedPostsRequest) {
  const audience = useAudience(request.regionCode);
  const list = useQuery(feedPostIdsOptions(request, audience));
  const ids = settled(list);
  const posts = useQueries({
    queries: (ids ? enoughPosts(ids, request.count) : placeholderIds(request.count)).map((id) => ({
      ...placementContentOptions(audience.regionCode, id),
      select: toPost,
    })),
    combine: combineStates<EnrichedPlacement | null>(),
  });
  return [posts, list.refetch] as const;
}

/** The slots of a place: adverts first, then posts. The second value asks for both anew. */
export function useGetEnrichedPlacementsWithEnrichedFeedPosts(request: PlacementsRequest) {
  const { count } = request;
  const [posts, refetchPosts] = useGetEnrichedFeedPosts(request);
  const [slots, refetchPlacements] = useGetEnrichedPlacements({
    ...request,
    combine: (placements) => combineEnrichedPlacementsAndEnrichedFeedPosts(count, placements, posts),
  });
  const refetch = async () => {
    await Promise.all([refetchPlacements(), refetchPosts()]);
  };
  return [slots, refetch] as const;
}

/** Has the posts of a place ready before its screen is drawn. */
export async function prefetchEnrichedFeedPosts(request: FeedPostsRequest) {
  const regionCode = regionNow(request.regionCode);
  const audience = { regionCode, subject: useAuth0Store.getState().sub };
  const ids = await queryClient
    .fetchQuery({ ...feedPostIdsOptions(request, audience), ...SELDOM_CHANGED })
    .catch(() => []);
  const content = { networkMode: SELDOM_CHANGED.networkMode, staleTime: 10 * 60_000 };
  await Promise.all(
    enoughPosts(ids, request.count).map((id) =>
      queryClient.prefetchQuery({ ...placementContentOptions(regionCode, id), ...content }),
    ),
  );
}
