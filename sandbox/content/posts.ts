import type { Call, Route } from '../server/route';
import { findPlacements, findPostContent, findPosts, hasContent } from '../world';
import { found, notFound } from './found';

/** These addresses don't name the region, a header does. */
const isServed = ({ headers }: Call) => hasContent(headers['qx-region'] ?? 'GB');

const firstOf = <T>(items: T[], count: string | null) => (count ? items.slice(0, Number(count)) : items);

const posts = (call: Call, about?: string) => ({
  json: { posts: isServed(call) ? firstOf(findPosts(about), call.query.get('max-posts')) : [] },
});

const open = { method: 'GET', host: 'content', token: 'if any' } as const;

export const postRoutes: Route[] = [
  {
    ...open,
    path: '/users/placements/{placement}',
    answer: (call) => {
      const placements = findPlacements(call.params.placement);
      if (!placements) return notFound;
      return { json: { placements: isServed(call) ? firstOf(placements, call.query.get('count')) : [] } };
    },
  },
  { ...open, path: '/posts/home-feed', answer: (call) => posts(call) },
  { ...open, path: '/posts/category-feed/{name}', answer: (call) => posts(call, call.params.name) },
  {
    method: 'GET',
    host: 'www',
    path: '/resources/api/{region}/placements/{post}/content',
    token: 'never',
    answer: (call) => found(call, findPostContent(call.params.post)),
  },
];
