import { useEffect, useEffectEvent, useRef } from 'react';

import { useHomeScreenConfig, useRefetchHomeScreen } from '@/features/home';
import { useMemberScopedOnboardingFlowStore } from '@/member';

import { reportAnswers, reportPreferences } from './reportChoices';

/**
 * What the last step sets off: the member's choices are reported, and the home tab gets ready for them. Gives the same
 * as a function, for a journey that ends without its last step.
 */
export function useJourneyEnd(isLastStep: boolean) {
  const answers = useMemberScopedOnboardingFlowStore((state) => state.selectedCategoriesAnswers);
  const refetchHome = useRefetchHomeScreen(useHomeScreenConfig());
  const isHomeRefreshed = useRef(false);

  function reachEnd() {
    void reportPreferences(answers);
    if (isHomeRefreshed.current) return;
    isHomeRefreshed.current = true;
    void refetchHome();
  }

  const onLastStep = useEffectEvent(reachEnd);
  useEffect(() => {
    if (isLastStep) onLastStep();
  }, [isLastStep]);

  useEffect(() => {
    if (isLastStep) reportAnswers(answers);
  }, [isLastStep, answers]);

  return () => {
    reachEnd();
    reportAnswers(answers);
  };
}
