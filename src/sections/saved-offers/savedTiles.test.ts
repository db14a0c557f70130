import type { EnrichedBenefit, PartnerRecord, SavedItem } from '@/data';

import { mayHaveTile, toSavedTiles } from './savedTiles';

const saved = (id: string, type: string, isAutoSaved?: boolean): SavedItem => ({
  id,
  type,
  isAutoSaved,
  createdAt: '',
});

const partners = new Map([
  ['on', { id: 'on', isEnabled: true } as PartnerRecord],
  ['off', { id: 'off', isEnabled: false } as PartnerRecord],
]);
const benefits = new Map<string, EnrichedBenefit | null | undefined>([
  ['gone', null],
  ['late', undefined],
  ['perk', { benefit: { id: 'perk' } } as EnrichedBenefit],
]);

it.each([
  ['what is still to be had, in the order of saving', false, ['BRAND on', 'PERK perk']],
  ['the place of what is loading', true, ['OFFER late', 'BRAND on', 'PERK perk']],
])('shows %s, and no brand that only came along', (_, isLoading, shown) => {
  const list = [
    saved('gone', 'PERK'),
    saved('late', 'OFFER'),
    saved('on', 'BRAND', true),
    saved('off', 'BRAND'),
    saved('on', 'BRAND'),
    saved('on', 'USER'),
    saved('perk', 'PERK'),
  ].filter(mayHaveTile);
  const tiles = toSavedTiles(list, { benefits, partners, isLoading });
  expect(tiles.map(({ id, type }) => `${type} ${id}`)).toEqual(shown);
});
