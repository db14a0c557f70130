import { useState } from 'react';

import { GO_ON_WITHOUT_MS, PATIENCE_MS } from '@/config';
import { type Benefit, stageOf, useGetBenefitAccessDetails } from '@/data';
import { useIsOverdue } from '@/design-system';
import { checkAccount, useMemberStatus } from '@/member';

import { type BenefitAccessFacts, ERROR_CODES, calculateBenefitAccess } from './benefitAccess';
import { useLastGranted } from './lastGranted';
import { useOfferAccess } from './useOfferAccess';
import { type AccessOptions, usePerkAccess } from './usePerkAccess';

export interface OpenedBenefit {
  /** Empty while no card is open. */
  benefitId: string;
  benefit: Benefit | undefined;
  /** The card is drawn. */
  isShown: boolean;
}

/** What the member may do with a benefit, and the commands that ask for access to it. None is given by itself. */
export function useBenefitAccess({ benefitId, benefit, isShown }: OpenedBenefit) {
  const [attempt, setAttempt] = useState(1);
  const member = useMemberStatus();
  const details = useGetBenefitAccessDetails({ benefitId });
  const areDetailsLoading = stageOf(details) === 'loading';
  const areDetailsLate = useIsOverdue(areDetailsLoading, GO_ON_WITHOUT_MS.textsAroundCode, benefitId);
  const { id = '', type, channel = 'online', content } = benefit ?? {};
  const perkAccess = usePerkAccess({ subdomain: content?.subdomain ?? '', channel });
  const offerAccess = useOfferAccess({ offerId: id });

  // For a moment after another card has opened, the answer is still that for the first.
  const answerFor = <Answer>({ variables, data }: { variables?: AccessOptions; data?: Answer }) => ({
    isIdle: variables?.benefitId !== benefitId,
    data,
  });
  // Asked for again after a press, which has to show.
  const areDetailsSought = details.data === null && details.isFetching;
  const facts: BenefitAccessFacts = {
    member,
    benefit: areDetailsSought ? undefined : benefit,
    accessDetails: details.data,
    areDetailsAwaited: areDetailsLoading && !areDetailsLate,
    perkAccess: answerFor(perkAccess),
    offerAccess: answerFor(offerAccess),
  };
  const newest = calculateBenefitAccess(facts);
  const { data: answer, variables } = type === 'offer' ? offerAccess : perkAccess;
  const isAwaited = newest.state !== 'success' && newest.state !== 'error';
  const requestedAt = Math.max(perkAccess.submittedAt, offerAccess.submittedAt);
  const isOnItsWay = isAwaited && isShown && benefitId !== '';
  const isOverdue = useIsOverdue(isOnItsWay, PATIENCE_MS.benefitAccess, `${attempt} ${requestedAt}`);

  // Whoever has seen their code has it in a dead spot, too.
  const isSilent = newest.state === 'loadingAccessResult' && isOverdue;
  const hasFailed = newest.state === 'error' && answer?.failure === 'out-of-reach';
  const lastGranted = useLastGranted(benefitId, isSilent || hasFailed);
  const earlier = calculateBenefitAccess({
    ...facts,
    perkAccess: { isIdle: false, data: lastGranted?.perk },
    offerAccess: { isIdle: false, data: lastGranted?.offer },
  });
  const isEarlier = earlier.state === 'success';

  function activateBenefit({ forceNew = false } = {}) {
    if (type === 'perk') perkAccess.mutate({ benefitId, forceNew });
    else if (type === 'offer') offerAccess.mutate({ benefitId });
  }

  return {
    accessDetails: details.data,
    benefitAccessResult: isEarlier ? earlier : newest,
    /** The service is out of reach, and this is what it gave last. */
    isEarlier,
    hasNewCodeFailed: isEarlier && Boolean(variables?.forceNew),
    isOverdue,
    activateBenefit,
    resetBenefit() {
      perkAccess.reset();
      offerAccess.reset();
    },
    retry() {
      setAttempt(attempt + 1);
      if (member === 'waiting' || member === 'failed') void checkAccount();
      else if (newest.action.code === ERROR_CODES.MISSING_DATA) void details.refetch();
      // A code that the member has is kept, unless the service itself found none.
      else activateBenefit({ forceNew: Boolean(perkAccess.data && !perkAccess.data.failure) });
    },
  };
}
