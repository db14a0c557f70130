import { type CategoryRecord, stageOf, useGetCategory, useGetSubcategories } from '@/data';

import { buildConfig } from './categorySections';
import { useEmptySubcategories } from './useEmptySubcategories';

/** The sections of a category's screen; none when there is nothing to divide it by. */
export function useCategoryScreenConfig(category: CategoryRecord) {
  const subcategories = useGetSubcategories({ identifier: category.id });
  const { refetch: refetchCategory } = useGetCategory({ identifier: category.id });
  const emptyNames = useEmptySubcategories(subcategories.data);
  const shown = subcategories.data?.filter(({ name }) => !emptyNames.includes(name)) ?? [];
  return {
    config: shown.length > 0 ? buildConfig(category, shown) : [],
    isLoading: stageOf(subcategories) === 'loading',
    isPaused: subcategories.isPaused,
    refetch: () => Promise.all([refetchCategory(), subcategories.refetch()]),
  };
}
