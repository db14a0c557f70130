import { waitFor } from '@testing-library/react-native';

import { renderData } from '@/testing/renderData';
import { aBenefit, serve, uuid } from '@/testing/services';

import { useGetSimilarBrands, useHasSimilarBrands } from './relatedBenefits';

const partner = { partnerId: uuid('a', 1) };
const address = (number: number) => `http://market.quorvex.localhost/GB/items/${number}`;

it.each([
  ['an offer that is gone leaves no empty card', [1, 9], ['Benefit 1']],
  ['a section without any offer left goes', [9], []],
])('%s', async (_, items, shown) => {
  serve({
    'GET www/resources/api/GB/feed/similar-brands': {
      entityType: 'BENEFIT',
      items: items.map(address),
      pagination: { next: null, pageNumber: 1, totalPages: 1, totalRecords: items.length },
    },
    'GET market/GB/items/1': aBenefit(1),
  });
  const { result } = renderData(() => ({
    names: useGetSimilarBrands(partner).map(({ benefit }) => benefit?.displayName),
    isAny: useHasSimilarBrands({ ...partner, enabled: true }),
  }));
  expect(result.current.isAny).toBe(true);
  await waitFor(() => expect(result.current).toEqual({ names: shown, isAny: shown.length > 0 }));
});
