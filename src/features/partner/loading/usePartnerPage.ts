import { useState } from 'react';

import { PATIENCE_MS } from '@/config';
import { isUUID, refetchMissing } from '@/data';
import { useIsOverdue } from '@/design-system';

import { usePartner } from './usePartner';
import { usePartnerBenefits } from './usePartnerBenefits';
import type { useResolveDeepLinkSearchParams } from './useResolveDeepLinkSearchParams';

/** All that a partner's page shows, and how far it is. */
export function usePartnerPage({ place, link }: ReturnType<typeof useResolveDeepLinkSearchParams>) {
  const [attempt, setAttempt] = useState(1);
  const { id = '', benefitId } = place ?? {};
  const { partner, ...lookup } = usePartner({ place, link });
  // An identifier is enough to ask for the offers; a name in a link isn't.
  const partnerId = partner?.id ?? (isUUID(id) ? id : undefined);
  const { isLoading: areOffersLoading, ...offers } = usePartnerBenefits({ partnerId, benefitId });
  const state = lookup.state === 'there' && areOffersLoading ? 'loading' : lookup.state;
  const isOverdue = useIsOverdue(state === 'loading', PATIENCE_MS.partnerPage, attempt);

  return {
    ...offers,
    partner,
    state: isOverdue ? 'failed' : state,
    isRefreshing: state !== 'loading' && (lookup.isFetching || offers.isFetching),
    async refresh() {
      await lookup.refetch();
      await offers.refetch();
    },
    retry() {
      setAttempt(attempt + 1);
      return refetchMissing();
    },
  } as const;
}
