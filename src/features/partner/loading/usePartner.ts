import { useGetPartner } from '@/data';
import { UNKNOWN_PARTNER } from '@/links';

import { isFirstFetch, isFurtherFetch } from './fetchStates';
import { type PartnerRouteParams, usePartnerOfLink } from './usePartnerOfLink';

/** The partner of the route, and how far it is. */
export function usePartner(params: PartnerRouteParams) {
  const isUnknown = params.id === UNKNOWN_PARTNER;
  const link = usePartnerOfLink(params);
  const query = useGetPartner({ partnerId: isUnknown ? undefined : params.id });
  const lookup = isUnknown ? link : query;

  function stateWithoutPartner() {
    if (lookup.data || isFirstFetch(lookup)) return 'loading';
    return lookup.data === null ? 'not-found' : 'failed';
  }
  const { data: partner } = query;
  const state = partner ? 'there' : stateWithoutPartner();
  return { partner, state, isRefetching: isFurtherFetch(lookup), refetch: lookup.refetch } as const;
}
