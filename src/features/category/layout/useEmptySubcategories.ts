import { useEffect, useState } from 'react';

import { type CategoryRecord, getFeed, prependFeedFilters } from '@/data';
import { useAuthStore } from '@/member';
import { HUB_SIZE } from '@/sections';

import { HUB_FEED } from './categorySections';

/** Asks for the very page that the category's hub shows, so it's fetched once. */
async function hasNoOffers({ name }: CategoryRecord, memberTargets: string) {
  const feedParams = { filters: prependFeedFilters(name), pageSize: HUB_SIZE, memberTargets };
  const { pages } = await getFeed({ feedName: HUB_FEED, feedParams });
  return !pages[0]?.pagination.totalRecords;
}

/** Names of the subcategories that have nothing for the member now. Until that is known, none counts as empty. */
export function useEmptySubcategories(subcategories: CategoryRecord[] | undefined) {
  const memberTargets = useAuthStore((state) => state.userMemberTargets);
  const [emptyNames, setEmptyNames] = useState<string[]>([]);
  useEffect(() => {
    let isOvertaken = false;
    // The hub of one that can't be had tells so.
    const findOut = (category: CategoryRecord) => hasNoOffers(category, memberTargets).catch(() => false);
    void Promise.all((subcategories ?? []).map(findOut)).then((areEmpty) => {
      if (!isOvertaken)
        setEmptyNames((subcategories ?? []).flatMap(({ name }, index) => (areEmpty[index] ? [name] : [])));
    });
    return () => {
      isOvertaken = true;
    };
  }, [subcategories, memberTargets]);
  return emptyNames;
}
