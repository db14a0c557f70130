import { useEffect, useState } from 'react';

import { useAuth0Store } from '@/identity';
import {
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
} from '@/member';
import { useGetQXTIDCookie } from '@/network';

import { prefetchEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { usePrefetchCategories } from './brands/categories';
import { usePrefetchPartners } from './brands/partners';
import { prefetchGetPayloadCMS } from './documents/documents';
import { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
import { HOME_DOCUMENT, promoCacheKey } from './prefetched';
import { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';
import { useMemberSavedMigration } from './saved/useMemberSavedMigration';

const MEMBER_SCOPED_STORES = [
  useMemberScopedGraduatedModalStore,
  useMemberScopedGiveawayEntryStore,
  useSavedBrandsStore,
  useSavedOffersStore,
  useMemberScopedOnboardingFlowStore,
  useMemberScopedModalStore,
];

/** Loads everything that the device keeps for the current member. These stores never load by themselves. */
export const rehydrateMemberScopedStores = () =>
  Promise.all(MEMBER_SCOPED_STORES.map((store) => store.persist.rehydrate()));

interface InitialiseOptions {
  withPrefetching?: boolean;
  /** Whether it's known who is signed in. */
  isAuthReady?: boolean;
}

/** Has the member's stores loaded, and the content that the first screens need on its way. */
export function useInitaliseData({ withPrefetching = true, isAuthReady = true }: InitialiseOptions = {}) {
  const memberId = useAuth0Store((state) => state.quorvex_id ?? undefined);
  const [isStoresHydrated, setIsStoresHydrated] = useState(false);

  useEffect(() => {
    // A store that can't be read must not keep the app from starting.
    if (isAuthReady)
      void rehydrateMemberScopedStores()
        .catch(() => {})
        .then(() => setIsStoresHydrated(true));
  }, [isAuthReady, memberId]);

  usePrefetchPartners({ withPrefetching });
  usePrefetchCategories({ withPrefetching });
  useMemberSavedMigration({ withPrefetching, isAuthReady });
  useGetQXTIDCookie();

  useEffect(() => {
    if (!withPrefetching) return;
    void prefetchGetPayloadCMS(HOME_DOCUMENT);
    void prefetchEnrichedFeedPosts({ count: 10, uniqueCacheKey: promoCacheKey('home', 0) });
  }, [withPrefetching]);

  return { isStoresHydrated };
}
