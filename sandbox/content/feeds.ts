import type { Answer, Route } from '../server/route';
import { benefitsOfPartner, findFeed, findRelated, hasContent, inRegion, type Feed } from '../world';
import { notFound } from './found';

const PAGE_SIZE = 10;
const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;

const countIn = (text: string | null, otherwise: number) => (/^[1-9]\d*$/.test(text ?? '') ? Number(text) : otherwise);

/** One page of a feed: addresses, which the app asks one by one. */
function pageOf(feed: Feed | undefined, region: string | undefined, query: URLSearchParams): Answer {
  if (!feed) return notFound;
  const all = hasContent(region) ? feed.items : [];
  const pageNumber = countIn(query.get('pageNumber'), 1);
  const pageSize = countIn(query.get('pageSize'), PAGE_SIZE);
  const totalPages = Math.ceil(all.length / pageSize);
  const kind = feed.entityType === 'LIST_ITEM' ? 'list-items' : 'benefits';
  return {
    json: {
      entityType: feed.entityType,
      items: all
        .slice((pageNumber - 1) * pageSize, pageNumber * pageSize)
        .map((id) => `{market}/${region}/${kind}/${id}`),
      pagination: {
        next: pageNumber < totalPages ? String(pageNumber + 1) : null,
        pageNumber,
        totalPages,
        totalRecords: all.length,
      },
    },
  };
}

export const feedRoutes: Route[] = [
  {
    method: 'GET',
    host: 'feeds',
    path: '/{region}/feeds/{feed}',
    token: 'never',
    answer: ({ params, query }) =>
      pageOf(findFeed(params.feed ?? '', query.get('filters') ?? ''), params.region, query),
  },
  {
    method: 'GET',
    host: 'feeds',
    path: '/{region}/resolved-feeds/latest-benefits',
    token: 'never',
    answer: ({ params: { region }, query, state }) => {
      const partner = /^partner-(.+)$/.exec(query.get('filters') ?? '')?.[1];
      if (!partner) return notFound;
      if (!hasContent(region)) return { json: { items: [] } };
      const items = benefitsOfPartner(partner, state.extraBenefits).slice(0, countIn(query.get('pageSize'), PAGE_SIZE));
      return { json: { items: inRegion(items, region) } };
    },
  },
  {
    method: 'GET',
    host: 'www',
    path: '/resources/api/{region}/feed/{feed}',
    token: 'never',
    answer: ({ params, query }) => {
      const partner = query.get('filters') ?? '';
      if (!UUID.test(partner)) return { status: 400, json: { message: 'The filter has to be a partner.' } };
      return pageOf(findRelated(params.feed ?? '', partner), params.region, query);
    },
  },
];
