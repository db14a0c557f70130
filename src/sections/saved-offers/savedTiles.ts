import type { EnrichedBenefit, PartnerRecord, SavedItem } from '@/data';

/** A saved brand, or a saved offer or perk. */
export type SavedOffersTile = SavedItem &
  ({ partner: PartnerRecord; benefit?: undefined } | { benefit: EnrichedBenefit; partner?: undefined });

type Missing = null | undefined;

/**
 * The saved items that are still to be had, in order. A brand that was saved along with one of its benefits gets no
 * tile of its own.
 */
export function toSavedTiles(
  saved: SavedItem[],
  partners: (PartnerRecord | Missing)[],
  benefits: (EnrichedBenefit | Missing)[],
): SavedOffersTile[] {
  return saved.flatMap((item): SavedOffersTile[] => {
    if (item.type === 'BRAND' && !item.isAutoSaved) {
      const partner = partners.find((found) => found?.id === item.id);
      return partner?.isEnabled ? [{ ...item, partner }] : [];
    }
    if (item.type !== 'OFFER' && item.type !== 'PERK') return [];
    const benefit = benefits.find((found) => found?.benefit.id === item.id);
    return benefit ? [{ ...item, benefit }] : [];
  });
}
