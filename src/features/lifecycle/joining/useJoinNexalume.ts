import { isAxiosError } from 'axios';
import { useState } from 'react';

import { PATIENCE_MS } from '@/config';
import { useGetMemberAccount, useMemberScopedGraduatedModalStore } from '@/member';

import { postponeFlow } from '../decision/postponedFlow';
import { NOT_ELIGIBLE, useGetGraduateEligibility, usePostGraduateJoin } from './graduateRequests';

type Outcome = 'joined' | 'refused' | 'failed';

/** What a query finds, or nothing if that takes too long. */
const inTime = <Result>(result: Promise<Result>) =>
  new Promise<Result | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PATIENCE_MS.graduateJoin);
    void result.then(resolve).finally(() => clearTimeout(timer));
  });

async function tryToJoin(
  eligibility: ReturnType<typeof useGetGraduateEligibility>,
  join: () => Promise<void>,
): Promise<Outcome> {
  // A "no" may be left over from an earlier start.
  if (!eligibility.data) {
    const answer = await inTime(eligibility.refetch({ cancelRefetch: false }));
    if (!answer?.isSuccess) return 'failed';
    if (!answer.data) return 'refused';
  }
  try {
    await join();
    return 'joined';
  } catch (error) {
    return isAxiosError(error) && error.response?.status === NOT_ELIGIBLE ? 'refused' : 'failed';
  }
}

/** Takes an expired student into the graduate membership, or says why not. */
export function useJoinNexalume() {
  const { data: account, refetch: refetchAccount } = useGetMemberAccount();
  const eligibility = useGetGraduateEligibility();
  const { mutateAsync } = usePostGraduateJoin();
  const { setHasSeenGraduatedModal, setExpiryAlertsDisabled, setHasUserBecomeStuck } =
    useMemberScopedGraduatedModalStore();
  const [step, setStep] = useState<'joining' | Outcome>();
  const [hasFailedBefore, setHasFailedBefore] = useState(false);

  async function join() {
    setStep('joining');
    const outcome = await tryToJoin(eligibility, () => {
      setHasSeenGraduatedModal(false);
      return mutateAsync();
    });
    if (outcome === 'refused') setExpiryAlertsDisabled(true);
    const freshAccount = refetchAccount(); // also after a failure: the service may have heard the request
    if (outcome === 'joined' && !(await inTime(freshAccount))?.isSuccess) {
      postponeFlow(); // which greets the new graduate at the next start
      return setStep(undefined);
    }
    setStep(outcome);
  }

  /** Who was refused isn't asked again. Who was failed may try once more, and is then let go until the next start. */
  function closeError() {
    const mayTryAgain = step === 'failed' && eligibility.data === true && !hasFailedBefore;
    if (step === 'refused') setHasUserBecomeStuck(true);
    else if (mayTryAgain) setHasFailedBefore(true);
    else postponeFlow();
    setStep(undefined);
  }

  const hasEnded = step !== undefined && step !== 'joining';
  return {
    join,
    isJoining: step === 'joining',
    failure: hasEnded && !account?.isGraduate ? (step === 'refused' ? 'refused' : 'failed') : undefined,
    closeError,
  } as const;
}
