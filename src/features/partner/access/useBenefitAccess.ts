import { type Benefit, useGetBenefitAccessDetails } from '@/data';
import { useIsOverdue } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useAuthStore } from '@/member';

import { ERROR_CODES, calculateBenefitAccess } from './benefitAccess';
import { useOfferAccess } from './useOfferAccess';
import { type AccessOptions, usePerkAccess } from './usePerkAccess';

/** How long a code that is there waits for the texts around it. */
const TEXTS_PATIENCE_MS = 1000;

export interface OpenedBenefit {
  /** Empty while no card is open. */
  benefitId: string;
  benefit: Benefit | undefined;
}

/** What the member may do with a benefit, and the commands that ask for access to it. None is given by itself. */
export function useBenefitAccess({ benefitId, benefit }: OpenedBenefit) {
  const details = useGetBenefitAccessDetails({ benefitId });
  const areDetailsLate = useIsOverdue(details.isLoading, TEXTS_PATIENCE_MS, benefitId);
  const { id = '', type, channel = 'online', content } = benefit ?? {};
  const perkAccess = usePerkAccess({ subdomain: content?.subdomain ?? '', channel });
  const offerAccess = useOfferAccess({ offerId: id });

  // For a moment after another card has opened, the answer is still that for the first.
  const answerFor = <Answer>({ variables, data }: { variables?: AccessOptions; data?: Answer }) => ({
    isIdle: variables?.benefitId !== benefitId,
    data,
  });
  const accessResult = calculateBenefitAccess({
    isSignedIn: useIsSignedIn(),
    isVerified: useAuthStore((state) => state.userIsVerified),
    benefit,
    accessDetails: details.data,
    areDetailsAwaited: details.isLoading && !areDetailsLate,
    perkAccess: answerFor(perkAccess),
    offerAccess: answerFor(offerAccess),
  });

  function activateBenefit({ forceNew = false } = {}) {
    if (type === 'perk') perkAccess.mutate({ benefitId, forceNew });
    else if (type === 'offer') offerAccess.mutate({ benefitId });
  }

  return {
    accessDetails: details.data,
    accessResult,
    requestedAt: Math.max(perkAccess.submittedAt, offerAccess.submittedAt),
    activateBenefit,
    resetBenefit() {
      perkAccess.reset();
      offerAccess.reset();
    },
    retry() {
      if (accessResult.action.code === ERROR_CODES.MISSING_DATA) void details.refetch();
      // A code that the member has is kept, unless the service itself found none.
      else activateBenefit({ forceNew: Boolean(perkAccess.data && !perkAccess.data.isUnanswered) });
    },
  };
}
