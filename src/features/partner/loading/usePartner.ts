import { stageOfPage, useGetPartner } from '@/data';

import type { useResolveDeepLinkSearchParams } from './useResolveDeepLinkSearchParams';

type Found = ReturnType<typeof useResolveDeepLinkSearchParams>;

/** The partner of the page, and how far it is. */
export function usePartner({ place, link }: Found) {
  const query = useGetPartner({ partnerId: place?.id });
  const { data: partner } = query;
  const lookup = place ? query : link;

  function stateWithoutPartner() {
    if (stageOfPage(lookup) === 'loading') return 'loading';
    return lookup.data === null ? 'not-found' : 'failed';
  }
  const state = partner ? 'there' : stateWithoutPartner();
  return { partner, state, isFetching: lookup.isFetching, refetch: lookup.refetch } as const;
}
