import { useMemberScopedGraduatedModalStore, useMemberScopedOnboardingFlowStore, useOnboardingStore } from '@/member';
import { forgetAnswers } from '@/network';

import { DebugTitle, SecondaryButton } from '../pieces';

const ACTIONS = {
  'Clear Graduated Modal Store': () => useMemberScopedGraduatedModalStore.getState().clear(),
  'Clear Onboarding Store': () => useOnboardingStore.getState()._DANGEROUSLY_clear(),
  'Reset Onboarding Flow': () => useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(false),
  'Clear React Query cache': forgetAnswers,
};

/** Each puts something back to how it was at first, at once and without a question. */
export const DangerSection = () => (
  <>
    <DebugTitle>Danger zone</DebugTitle>
    {Object.entries(ACTIONS).map(([text, act]) => (
      <SecondaryButton key={text} text={text} onPress={act} />
    ))}
  </>
);
