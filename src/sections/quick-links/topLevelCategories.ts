import { type CategoryMap, isTopLevelCategory } from '@/data';

/** In the order in which the home tab shows them. */
export const topLevelCategories = (categories: CategoryMap) =>
  Object.values<unknown>(categories)
    .filter(isTopLevelCategory)
    .sort((one, other) => other.order - one.order);
