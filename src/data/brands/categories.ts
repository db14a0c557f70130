import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { apiClient, queryClient } from '@/network';

import { type Fields, foundOrNot, listOfGood, maybe, readFound, readRecord } from '../answers';
import { KEPT_FRESH, LISTED, SELDOM_CHANGED } from '../freshness';
import { regionNow, useRegion } from '../region';
import { type RecordMap, mapOnItsWay, recordsOf, toId, toRecordMap } from './recordMap';

const CategorySchema = z
  .looseObject({
    id: z.string(),
    isEnabled: maybe(z.boolean()),
    /** Key of the category's icon, and its name in links and feed filters. */
    name: z.string(),
    displayName: z.string(),
    /** Null or empty at the top. */
    parentCategoryId: z.string().nullish(),
    order: z.number(),
  })
  .describe('category');

export type CategoryRecord = Fields<typeof CategorySchema>;
export type CategoryMap = RecordMap<'_nameMap', CategoryRecord>;

const getCategoriesQueryKey = 'get-categories';
const getCategoryQueryKey = 'get-category';
const getSubcategoriesQueryKey = 'get-subcategories';

/** Feed filters carry a category's name with "cat-" in front. */
export const trimCategoryName = (name: string) => name.replace(/^cat-/, '');

export const isSubCategory = (category: CategoryRecord, parentId: string) => category.parentCategoryId === parentId;

export const isTopLevelCategory = (category: Pick<CategoryRecord, 'parentCategoryId'>) =>
  'parentCategoryId' in category && !category.parentCategoryId;

async function fetchCategories(regionCode: string): Promise<CategoryMap> {
  const { data } = await apiClient.marketplaceApi.get('/{regionCode}/categories/v2', {
    params: { path: { regionCode } },
  });
  const categories: CategoryRecord[] = readRecord(data, listOfGood(CategorySchema));
  return toRecordMap(categories, '_nameMap', ({ name }) => name);
}

const categoriesOptions = (regionCode: string) =>
  queryOptions({
    queryKey: [getCategoriesQueryKey, regionCode],
    queryFn: () => fetchCategories(regionCode),
    ...LISTED,
    ...SELDOM_CHANGED,
  });

const findCategory = (categories: CategoryMap | undefined, identifier: string) =>
  categories?.[toId(categories._nameMap, identifier) ?? ''];

function findSubcategories(categories: CategoryMap | undefined, identifier: string) {
  const parent = findCategory(categories, identifier);
  return categories && parent && recordsOf(categories).filter((category) => isSubCategory(category, parent.id));
}

async function fetchCategory(regionCode: string, identifier: string): Promise<CategoryRecord | null> {
  const known = findCategory(await mapOnItsWay(categoriesOptions(regionCode)), identifier);
  if (known) return known;
  const answer = await apiClient.marketplaceApi.get('/{regionCode}/categories/v2/{identifier}', {
    params: { path: { regionCode, identifier } },
    ...foundOrNot,
  });
  return readFound(answer, CategorySchema);
}

async function fetchSubcategories(regionCode: string, identifier: string): Promise<CategoryRecord[]> {
  const known = findSubcategories(await mapOnItsWay(categoriesOptions(regionCode)), identifier);
  if (known) return known;
  const answer = await apiClient.marketplaceApi.get('/{regionCode}/categories/v2/{identifier}/subcategories', {
    params: { path: { regionCode, identifier } },
    ...foundOrNot,
  });
  return readFound(answer, listOfGood(CategorySchema)) ?? [];
}

/** Starts from the region's map, and is as old as that. */
const fromMap = <Data>(regionCode: string, find: (categories: CategoryMap | undefined) => Data) => {
  const { queryKey } = categoriesOptions(regionCode);
  return {
    initialData: () => find(queryClient.getQueryData(queryKey)),
    initialDataUpdatedAt: () => queryClient.getQueryState(queryKey)?.dataUpdatedAt,
  };
};

const categoryOptions = (regionCode: string, identifier: string) =>
  queryOptions({
    queryKey: [getCategoryQueryKey, { regionCode, identifier }],
    queryFn: () => fetchCategory(regionCode, identifier),
    ...fromMap(regionCode, (categories) => findCategory(categories, identifier)),
    ...SELDOM_CHANGED,
  });

const subcategoriesOptions = (regionCode: string, identifier: string) =>
  queryOptions({
    queryKey: [getSubcategoriesQueryKey, { regionCode, identifier }],
    queryFn: () => fetchSubcategories(regionCode, identifier),
    ...LISTED,
    ...fromMap(regionCode, (categories) => findSubcategories(categories, identifier)),
    ...SELDOM_CHANGED,
  });

interface Region {
  regionCode?: string;
}

/** An identifier or a name. */
interface CategoryRequest extends Region {
  identifier: string;
}

export const prefetchCategories = ({ regionCode }: Region = {}) =>
  queryClient.prefetchQuery(categoriesOptions(regionNow(regionCode)));

/** Keeps the region's map fresh while the caller is mounted. */
export function usePrefetchCategories({
  regionCode,
  withPrefetching = true,
}: Region & { withPrefetching?: boolean } = {}) {
  useQuery({ ...categoriesOptions(useRegion(regionCode)), ...KEPT_FRESH, enabled: withPrefetching });
}

export function useGetCategories<Selected = CategoryMap>({
  regionCode,
  select,
}: Region & { select?: (categories: CategoryMap) => Selected } = {}) {
  return useQuery({ ...categoriesOptions(useRegion(regionCode)), select });
}

export const getCategory = ({ regionCode, identifier }: CategoryRequest) =>
  queryClient.fetchQuery(categoryOptions(regionNow(regionCode), identifier));

export function useGetCategory({ regionCode, identifier }: CategoryRequest) {
  return useQuery(categoryOptions(useRegion(regionCode), identifier));
}

const enabledInOrder = (categories: CategoryRecord[]) =>
  categories.filter(({ isEnabled }) => isEnabled).sort((one, other) => one.order - other.order);

export function useGetSubcategories({ regionCode, identifier }: CategoryRequest) {
  return useQuery({ ...subcategoriesOptions(useRegion(regionCode), identifier), select: enabledInOrder });
}
