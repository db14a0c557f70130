import { useGetBenefit, useGetBenefitAccessDetails } from '@/data';
import { useIsSignedIn } from '@/identity';
import { useAuthStore } from '@/member';

import { calculateBenefitAccess } from './benefitAccess';
import { useCustomAction } from './useCustomAction';
import { useOfferAccess } from './useOfferAccess';
import { usePerkAccess } from './usePerkAccess';

/** Asking again counts as loading as long as there is nothing to show. */
const isOnItsWay = ({ data, isFetching }: { data: unknown; isFetching: boolean }) => !data && isFetching;

/** What the member may do with a benefit, and the commands that ask for access to it. None is given by itself. */
export function useBenefitAccess({ benefitId }: { benefitId: string }) {
  const benefitQuery = useGetBenefit({ benefitId });
  const detailsQuery = useGetBenefitAccessDetails({ benefitId });
  const { data: benefit } = benefitQuery;
  const { data: accessDetails } = detailsQuery;
  const subdomain = benefit?.content.subdomain;
  const { customAction, isLoading: isActionLoading } = useCustomAction(subdomain);
  const perkAccess = usePerkAccess({ subdomain: subdomain ?? '', channel: benefit?.channel ?? 'online' });
  const offerAccess = useOfferAccess({ offerId: benefit?.id ?? '' });

  const accessResult = calculateBenefitAccess({
    isLoading: isActionLoading || isOnItsWay(benefitQuery) || isOnItsWay(detailsQuery),
    isAuthenticated: useIsSignedIn(),
    isVerified: useAuthStore((state) => state.userIsVerified),
    benefit,
    accessDetails,
    perkAccess: { isIdle: perkAccess.isIdle, data: perkAccess.data },
    offerAccess: { isIdle: offerAccess.isIdle, data: offerAccess.data },
  });

  function activateBenefit({ forceNew = false } = {}) {
    if (benefit?.type === 'perk') perkAccess.mutate({ forceNew });
    else if (benefit?.type === 'offer') offerAccess.mutate();
  }

  function resetBenefit() {
    if (!perkAccess.isIdle) perkAccess.reset();
    if (!offerAccess.isIdle) offerAccess.reset();
  }

  function retry() {
    if (perkAccess.isIdle && offerAccess.isIdle) {
      // There was nothing to ask access for. A code that came now would be lost.
      void benefitQuery.refetch();
      void detailsQuery.refetch();
      return;
    }
    // In one go, so that nobody takes the benefit for one that was never asked for.
    resetBenefit();
    activateBenefit({ forceNew: true });
  }

  return { benefit, accessDetails, customAction, accessResult, activateBenefit, resetBenefit, retry };
}
