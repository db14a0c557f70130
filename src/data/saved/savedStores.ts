import { storageByMemberId } from '@/identity';
import { type MemberScopedStorage, createMemberScopedStore } from '@/storage';

/** Earlier releases saved on the device. These stores hold what hasn't moved to the member's list yet. */
export interface SavedBrandItem {
  id: string;
  /** Saved by the member's own choice, not because one of the brand's offers was. */
  manuallyAdded?: boolean;
}

export interface SavedOfferItem {
  /** A benefit of any kind. */
  id: string;
}

const withItem = <Item extends { id: string }>(items: Item[], item: Item | undefined) =>
  !item?.id || items.some(({ id }) => id === item.id) ? items : [...items, item];

const without = <Item extends { id: string }>(items: Item[], id: string) => items.filter((item) => item.id !== id);

export const generateMemberScopedSavedBrandsStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore(
    { name: 'useSavedBrandsStore-storage', storage, initial: { brands: [] as SavedBrandItem[] } },
    (set) => ({
      addBrand: (brand: SavedBrandItem) => set(({ brands }) => ({ brands: withItem(brands, brand) })),
      removeBrand: (id: string) => set(({ brands }) => ({ brands: without(brands, id) })),
      clear: () => set({ brands: [] }),
    }),
  );

export const generateMemberScopedSavedOffersStore = (storage: MemberScopedStorage) =>
  createMemberScopedStore(
    { name: 'useSavedOffersStore-storage', storage, initial: { offers: [] as SavedOfferItem[] } },
    (set) => ({
      addOffer: (offer: SavedOfferItem) => set(({ offers }) => ({ offers: withItem(offers, offer) })),
      removeOffer: (id: string) => set(({ offers }) => ({ offers: without(offers, id) })),
      clear: () => set({ offers: [] }),
    }),
  );

export const useSavedBrandsStore = generateMemberScopedSavedBrandsStore(storageByMemberId);
export const useSavedOffersStore = generateMemberScopedSavedOffersStore(storageByMemberId);
