import type { Href } from 'expo-router';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

export interface RecentSearchTerm {
  id: string;
  /** Tells the terms apart, whatever its case. */
  title: string;
  /** The screen that it opens; absent for a brand. */
  link?: Href;
}

interface SearchState {
  /** The newest first. */
  searchTerms: RecentSearchTerm[];
  addSearchTerm(term: RecentSearchTerm): void;
  removeSearchTerm(id: string): void;
  clear(): void;
}

const MOST_TERMS = 5;

const isSame = (one: RecentSearchTerm, other: RecentSearchTerm) =>
  one.title.toLowerCase() === other.title.toLowerCase();

const withTerm = (terms: RecentSearchTerm[], { id, title, link }: RecentSearchTerm) => {
  const added = { id, title, link };
  return [added, ...terms.filter((term) => !isSame(term, added))].slice(0, MOST_TERMS);
};

/** What was found and opened last on this device, whoever is signed in. */
export const useSearchStore = create<SearchState>()(
  persist(
    (set) => ({
      searchTerms: [],
      addSearchTerm: (term) => set(({ searchTerms }) => ({ searchTerms: withTerm(searchTerms, term) })),
      removeSearchTerm: (id) =>
        set(({ searchTerms }) => ({ searchTerms: searchTerms.filter((term) => term.id !== id) })),
      clear: () => set({ searchTerms: [] }),
    }),
    { name: 'useSearchStore-storage', storage: jsonStorage(persistedStorage) },
  ),
);
