import { useState } from 'react';

import { isUUID, refetchMissing } from '@/data';
import { useIsOverdue } from '@/design-system';

import { usePartner } from './usePartner';
import { usePartnerBenefits } from './usePartnerBenefits';
import type { useResolveDeepLinkSearchParams } from './useResolveDeepLinkSearchParams';

/** Then the page says that something is wrong. What comes later still shows. */
const PATIENCE_MS = 15_000;

/** All that a partner's page shows, and how far it is. */
export function usePartnerPage({ place, link }: ReturnType<typeof useResolveDeepLinkSearchParams>) {
  const [attempt, setAttempt] = useState(1);
  const { id = '', benefitId } = place ?? {};
  const { partner, ...lookup } = usePartner({ place, link });
  // An identifier is enough to ask for the offers; a name in a link isn't.
  const partnerId = partner?.id ?? (isUUID(id) ? id : undefined);
  const { isLoading: areOffersLoading, ...offers } = usePartnerBenefits({ partnerId, benefitId });
  const state = lookup.state === 'there' && areOffersLoading ? 'loading' : lookup.state;
  const isOverdue = useIsOverdue(state === 'loading', PATIENCE_MS, attempt);

  return {
    ...offers,
    partner,
    state: isOverdue ? 'failed' : state,
    isRefreshing: lookup.isRefetching || offers.isRefetching,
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
