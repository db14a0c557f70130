import { useEffect } from 'react';

import { useGetQXTIDCookie } from '@/network';

import { prefetchEnrichedFeedPosts } from './adverts/enrichedPlacements';
import { usePrefetchCategories } from './brands/categories';
import { usePrefetchPartners } from './brands/partners';
import { prefetchGetPayloadCMS } from './documents/documents';
import { HOME_DOCUMENT, promoCacheKey } from './prefetched';
import { useMemberSavedMigration } from './saved/useMemberSavedMigration';

interface InitialiseOptions {
  withPrefetching?: boolean;
  /** Whether it's known who is signed in. */
  isAuthReady?: boolean;
}

/** Has the content that the first screens need on its way. */
export function useInitaliseData({ withPrefetching = true, isAuthReady = true }: InitialiseOptions = {}) {
  usePrefetchPartners({ withPrefetching });
  usePrefetchCategories({ withPrefetching });
  useMemberSavedMigration({ withPrefetching, isAuthReady });
  useGetQXTIDCookie();

  useEffect(() => {
    if (!withPrefetching) return;
    void prefetchGetPayloadCMS(HOME_DOCUMENT);
    void prefetchEnrichedFeedPosts({ count: 10, uniqueCacheKey: promoCacheKey('home', 0) });
  }, [withPrefetching]);
}
