import type { FeedItem, ItemState } from '@/data';
import { aBenefit } from '@/testing/services';

import { recommendedItems } from './benefitItems';

const there = (number: number) => ({ data: { benefit: aBenefit(number) }, stage: 'there' });
const loading = { data: undefined, stage: 'loading' };
const gone = { data: null, stage: 'there' };
const failed = { data: undefined, stage: 'unreachable' };

it.each([
  ['none has come yet', [loading, failed, loading], undefined],
  ['all have come', [there(1), there(2)], ['Benefit 1', 'Benefit 2']],
  ['one is late', [there(1), loading, there(3)], ['Benefit 1', 'its place', 'Benefit 3']],
  ['some can’t be had', [gone, there(2), failed], ['Benefit 2']],
  ['none can be had', [gone, failed], []],
])('recommendations when %s', (_, states, names) =>
  expect(
    recommendedItems(states as ItemState<FeedItem | null>[])?.map(
      ({ data }) => data.benefit?.displayName ?? 'its place',
    ),
  ).toEqual(names),
);
