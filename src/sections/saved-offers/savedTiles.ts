import type { EnrichedBenefit, PartnerRecord, SavedItem } from '@/data';

type Loading = { partner?: undefined; benefit?: undefined };

/** A saved brand, or a saved offer or perk; neither while it's loading. */
export type SavedOffersTile = SavedItem &
  ({ partner: PartnerRecord; benefit?: undefined } | { benefit: EnrichedBenefit; partner?: undefined } | Loading);

export const isBrand = ({ type }: SavedItem) => type === 'BRAND';
export const isBenefit = ({ type }: SavedItem) => type === 'OFFER' || type === 'PERK';

/** A brand that was saved along with one of its benefits gets no tile of its own. */
export const mayHaveTile = (item: SavedItem) => isBenefit(item) || (isBrand(item) && !item.isAutoSaved);

/** By identifier. Null is gone, and what isn't known yet is missing. */
interface Found {
  benefits: Map<string, EnrichedBenefit | null | undefined>;
  partners: Map<string, PartnerRecord | null | undefined>;
  isLoading: boolean;
}

/** The saved items that are still to be had, in order. What is loading keeps its place. */
export const toSavedTiles = (saved: SavedItem[], { benefits, partners, isLoading }: Found): SavedOffersTile[] =>
  saved.flatMap((item): SavedOffersTile[] => {
    const benefit = benefits.get(item.id);
    const partner = partners.get(item.id);
    if (benefit) return [{ ...item, benefit }];
    if (partner) return partner.isEnabled ? [{ ...item, partner }] : [];
    const isGone = benefit === null || partner === null;
    return isLoading && !isGone ? [item] : [];
  });
