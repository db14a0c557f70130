import type { Route } from '../server/route';
import { findRecommendations, hasContent } from '../world';
import { notFound } from './found';

export const recommendationRoutes: Route[] = [
  {
    method: 'GET',
    host: 'recs',
    path: '/recommendations',
    token: 'never',
    answer: ({ query }) => {
      const items = findRecommendations(query.get('recommendationId') ?? '');
      if (!items) return notFound;
      if (!hasContent(query.get('regionCode') ?? 'GB')) return { json: [] };
      return { json: items.slice(0, Number(query.get('size')) || items.length) };
    },
  },
];
