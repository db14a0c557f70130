import { useGetPlacementsQueryKeys } from '@/data';

import type { HomeSection } from './homeSections';

/** For whoever refreshes the home tab: its adverts don't come with its layout. */
export function useGetHomeScreenQueryKeys() {
  const { getPlacementsQueryKey } = useGetPlacementsQueryKeys();
  return {
    getHomeScreenQueryKeys: (sections: HomeSection[]) =>
      sections.flatMap(({ type, props }) =>
        type === 'promo' || type === 'placements' ? [getPlacementsQueryKey(props)] : [],
      ),
  };
}
