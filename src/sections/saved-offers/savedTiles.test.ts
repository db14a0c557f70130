import type { EnrichedBenefit, PartnerRecord, SavedItem } from '@/data';

import { toSavedTiles } from './savedTiles';

const saved = (id: string, type: string, isAutoSaved?: boolean): SavedItem => ({
  id,
  type,
  isAutoSaved,
  createdAt: '',
});
const partners = [undefined, { id: 'on', isEnabled: true }, { id: 'off', isEnabled: false }] as PartnerRecord[];
const benefits = [null, { benefit: { id: 'perk' } }, { benefit: { id: 'offer' } }] as EnrichedBenefit[];

it('shows what is still to be had, in the order of saving, and no brand that only came along', () => {
  const list = [
    saved('offer', 'OFFER'),
    saved('on', 'BRAND', true),
    saved('gone', 'PERK'),
    saved('off', 'BRAND'),
    saved('on', 'BRAND'),
    saved('on', 'USER'),
    saved('perk', 'PERK'),
  ];
  expect(toSavedTiles(list, partners, benefits).map(({ id, type }) => `${type} ${id}`)).toEqual([
    'OFFER offer',
    'BRAND on',
    'PERK perk',
  ]);
});
