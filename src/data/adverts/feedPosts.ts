import { queryOptions } from '@tanstack/react-query';
import { z } from 'zod';

import { CONTENT_API_BASE_URL } from '@/config';
import { apiClient, ofMember, pathSegment } from '@/network';

import { contentRequest, listOfGood, readRecord } from '../answers';
import { LISTED } from '../freshness';
import { type Audience, audienceHeaders } from './placements';

const MOST_POSTS = 40;

/** The category or list that an advert's keywords name; "category-all" names none. */
function getCategoryNameFromKeywords(keywords: string) {
  const name = /^(?:list|category)-(.+)/.exec(keywords)?.[1];
  return keywords === 'category-all' ? undefined : name;
}

/** Where the posts come from that fill empty slots. */
export function buildFallbackPostsPathForKeywords(keywords?: string) {
  const name = getCategoryNameFromKeywords(keywords ?? '');
  return name ? `posts/category-feed/${pathSegment(name)}` : 'posts/home-feed';
}

const FeedPostsResponseSchema = z
  .looseObject({
    posts: listOfGood(z.looseObject({ id: z.string(), type: z.string() }).describe('post of a feed')),
  })
  .describe('feed of posts');

async function fetchImagePostIds(path: string, audience: Audience) {
  const { data } = await apiClient.get<unknown>(`${CONTENT_API_BASE_URL}/${path}`, {
    params: { 'max-posts': MOST_POSTS },
    headers: audienceHeaders(audience),
    ...contentRequest,
  });
  const { posts } = readRecord(data, FeedPostsResponseSchema);
  return posts.filter(({ type }) => type === 'image').map(({ id }) => id);
}

export interface FeedPostsRequest {
  keywords?: string;
  count?: number;
  /** Keeps sections apart that ask for the same. */
  uniqueCacheKey?: string;
  regionCode?: string;
}

export const feedPostIdsOptions = ({ keywords, uniqueCacheKey }: FeedPostsRequest, audience: Audience) => {
  // Several keywords lead to the same posts; those that start-up has ready are asked for without any.
  const path = buildFallbackPostsPathForKeywords(keywords);
  return queryOptions({
    queryKey: ['get-feed-post-ids', audience.regionCode, path, ofMember(audience.subject), { uniqueCacheKey }],
    queryFn: () => fetchImagePostIds(path, audience),
    ...LISTED,
  });
};

/** Half as many again as there are slots, since some posts turn out to have no content. */
export const enoughPosts = (ids: string[], count = 10) => ids.slice(0, Math.ceil(count * 1.5));
