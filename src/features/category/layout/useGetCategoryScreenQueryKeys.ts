import { useGetPlacementsQueryKeys } from '@/data';

import type { CategorySection } from './categorySections';

/** For whoever refreshes a category: its adverts don't come with its sections. */
export function useGetCategoryScreenQueryKeys() {
  const { getPlacementsQueryKey } = useGetPlacementsQueryKeys();
  return {
    getCategoryScreenQueryKeys: (sections: CategorySection[]) =>
      sections.flatMap(({ type, props }) => (type === 'promo' ? [getPlacementsQueryKey(props)] : [])),
  };
}
