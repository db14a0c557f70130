import { type CategoryMap, isTopLevelCategory, recordsOf } from '@/data';

/** In the order in which the home tab shows them. */
export const topLevelCategories = (categories: CategoryMap) =>
  recordsOf(categories)
    .filter(isTopLevelCategory)
    .sort((one, other) => other.order - one.order);
