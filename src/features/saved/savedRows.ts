import type { EnrichedBenefit, PartnerRecord } from '@/data';
import type { TextKey } from '@/locales';

export type SavedFilter = 'All' | 'Offers' | 'Brands';

/** One saved thing in its place; without content while that isn't known. */
export interface SavedTile<Content> {
  id: string;
  content?: Content;
  /** Within its grid. */
  position: number;
}

export type OfferTile = SavedTile<EnrichedBenefit>;
export type BrandTile = SavedTile<PartnerRecord>;

export type SavedRow =
  | { type: 'filters' }
  | { type: 'heading'; text: TextKey }
  | { type: 'offers'; tiles: OfferTile[] }
  | { type: 'brands'; tiles: BrandTile[] }
  /** Below tiles of which some can't be had now. */
  | { type: 'unreachable'; what: 'offers' | 'brands' };

/** By identifier. Null is gone, and what isn't known yet is missing. */
export type Found<Content> = Map<string, Content | null | undefined>;

/** What is gone gets no tile; everything else does, so that no row moves when its content arrives. */
export const toTiles = <Content>(ids: string[], found: Found<Content>): SavedTile<Content>[] =>
  ids
    .filter((id) => found.get(id) !== null)
    .map((id, position) => ({ id, position, content: found.get(id) ?? undefined }));

const inRows = <Tile>(tiles: Tile[], columns: number) =>
  Array.from({ length: Math.ceil(tiles.length / columns) }, (_, row) =>
    tiles.slice(row * columns, (row + 1) * columns),
  );

interface SavedTiles {
  offers: OfferTile[];
  brands: BrandTile[];
  areOffersLost: boolean;
  areBrandsLost: boolean;
}

/** The whole tab, from the filters to the last brand. */
export function savedRows(
  { offers, brands, areOffersLost, areBrandsLost }: SavedTiles,
  filter: SavedFilter,
  columns: { offers: number; brands: number },
): SavedRow[] {
  const rows: SavedRow[] = [{ type: 'filters' }];
  if (offers.length > 0 && filter !== 'Brands') {
    rows.push({ type: 'heading', text: 'MemberSavedTerms.YourSavedOffers' });
    rows.push(...inRows(offers, columns.offers).map((tiles) => ({ type: 'offers' as const, tiles })));
    if (areOffersLost) rows.push({ type: 'unreachable', what: 'offers' });
  }
  if (brands.length > 0 && filter !== 'Offers') {
    rows.push({ type: 'heading', text: 'MemberSavedTerms.YourSavedBrands' });
    rows.push(...inRows(brands, columns.brands).map((tiles) => ({ type: 'brands' as const, tiles })));
    if (areBrandsLost) rows.push({ type: 'unreachable', what: 'brands' });
  }
  return rows;
}

/** Stays the same while tiles come and go around it. */
export function keyOfRow(row: SavedRow) {
  switch (row.type) {
    case 'filters':
      return row.type;
    case 'heading':
      return row.text;
    case 'unreachable':
      return `${row.type}-${row.what}`;
    case 'offers':
    case 'brands':
      return `${row.type}-${row.tiles[0]?.id}`;
  }
}
