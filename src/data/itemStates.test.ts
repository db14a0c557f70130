import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network';
import { renderData } from '@/testing/renderData';
import { aBenefit, serve, uuid } from '@/testing/services';
import { useGetBenefit } from './benefits/benefits';
import { useGetEnrichedFeed } from './feeds/enrichedFeed';
import type { ItemState } from './itemStates';

const item = `GET market/GB/benefits/${uuid('e', 1)}`;
const feed = {
  entityType: 'BENEFIT',
  items: [`http://market.quorvex.localhost/GB/benefits/${uuid('e', 1)}`],
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
};

function useItemOfFeed() {
  const [{ results }] = useGetEnrichedFeed({ feedName: 'new', feedParams: { pageSize: 1 }, placeholderData: {} });
  return results[0];
}

function look(state: ItemState<unknown> | undefined) {
  if (!state || state.isPending) return 'loading';
  return state.isError ? `failed, with ${state.data}` : 'there';
}

it.each([
  ['a single item', () => useGetBenefit({ benefitId: uuid('e', 1) })],
  ['an item of a list, whose place is kept', useItemOfFeed],
])(
  'what has failed isn’t loading while it’s asked for once more: %s',
  async (_, useItem: () => ItemState<unknown> | undefined) => {
    let answer: number | object = 500;
    serve({ 'GET feeds/GB/feeds/new': feed, [item]: () => answer });
    const seen: string[] = [];
    renderData(() => {
      const now = look(useItem());
      if (seen.at(-1) !== now) seen.push(now);
    });
    await waitFor(() => expect(seen).toEqual(['loading', 'failed, with undefined']));
    answer = aBenefit(1);
    await act(() => queryClient.refetchQueries({ type: 'active' }));
    expect(seen).toEqual(['loading', 'failed, with undefined', 'there']);
  },
);
