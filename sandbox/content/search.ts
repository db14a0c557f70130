import type { Route } from '../server/route';
import { hasContent, inRegion, partners, picture, type Partner } from '../world';
import categories from '../world/categories.json';

interface Result {
  itemId: string;
  title: string;
  imageUrl: string | null;
  type: 'partner' | 'availableAt' | 'custom';
  link: string | null;
}

/** Found by a word that stands in no name. */
const EXTRAS: { keyword: string; results: Result[] } = {
  keyword: 'travel',
  results: [
    {
      itemId: 'custom-1',
      title: 'Travel offers',
      imageUrl: picture('224466', 'T'),
      type: 'custom',
      link: '{www}/{region}/{culture}/categories/travel',
    },
    { itemId: 'custom-2', title: 'Elsewhere', imageUrl: picture('999999', 'E'), type: 'custom', link: '{elsewhere}/' },
  ],
};

const holds = (text: string, term: string) => text.toLowerCase().includes(term);

const isInCategory = (partner: Partner, term: string) =>
  categories.some(
    ({ id, isEnabled, displayName }) => isEnabled && holds(displayName, term) && partner.categoryIds.includes(id),
  );

const toResult = (partner: Partner, type: Result['type']): Result => ({
  itemId: partner.id,
  title: partner.displayName,
  imageUrl: partner.logo ?? null,
  type,
  link: null,
});

function search(term: string, limit: number) {
  const open = partners.filter(({ isEnabled }) => isEnabled);
  const named = open.filter(({ displayName }) => holds(displayName, term));
  const others = open.filter((partner) => !named.includes(partner) && isInCategory(partner, term));
  const brands = [
    ...named.map((partner) => toResult(partner, 'partner')),
    ...others.map((partner) => toResult(partner, 'availableAt')),
  ];
  const groups = [{ displayName: 'Brands', items: brands.slice(0, limit) }];
  return EXTRAS.keyword.startsWith(term)
    ? [...groups, { displayName: 'More', items: EXTRAS.results }, { displayName: 'Empty group', items: [] }]
    : groups;
}

export const searchRoutes: Route[] = [
  {
    method: 'GET',
    host: 'search',
    path: '/{region}/search',
    token: 'never',
    answer: ({ params: { region }, query }) => {
      const term = (query.get('q') ?? '').trim().toLowerCase();
      const isSearchable = hasContent(region) && term !== '';
      const results = isSearchable ? inRegion(search(term, Number(query.get('limit')) || 20), region) : [];
      return { json: { data: { results } } };
    },
  },
];
