import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { apiClient, queryClient } from '@/network';

import { type Fields, foundOrNot, maybe, readFound } from '../answers';
import { SELDOM_CHANGED } from '../freshness';
import { regionNow, useRegion } from '../region';

const PostSchema = z
  .looseObject({
    id: z.string(),
    postName: maybe(z.string()),
    content: maybe(z.looseObject({ headline: maybe(z.string()) })),
    startDate: maybe(z.string()),
    endDate: maybe(z.string()),
  })
  .describe('post');

/** An editorial or promotional item, named by placements and by the feeds of posts. */
export type Post = Fields<typeof PostSchema>;

const getPostQueryKey = 'get-post';

async function fetchPost(regionCode: string, postId: string): Promise<Post | null> {
  const answer = await apiClient.marketplaceApi.get('/{regionCode}/posts/{postId}', {
    params: { path: { regionCode, postId } },
    ...foundOrNot,
  });
  return readFound(answer, PostSchema);
}

const postOptions = (regionCode: string, postId: string) =>
  queryOptions({
    queryKey: [getPostQueryKey, regionCode, postId],
    queryFn: () => fetchPost(regionCode, postId),
    ...SELDOM_CHANGED,
  });

interface PostRequest {
  postId: string;
  regionCode?: string;
}

export function useGetPost({ postId, regionCode }: PostRequest) {
  return useQuery(postOptions(useRegion(regionCode), postId));
}

/** Null also when the post can't be had. */
export const getPost = ({ postId, regionCode }: PostRequest) =>
  queryClient.fetchQuery(postOptions(regionNow(regionCode), postId)).catch(() => null);
