import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler } from 'react-native';

import { FullScreenLoader } from '@/design-system';
import { Logger } from '@/logging';
import { useMemberScopedOnboardingFlowStore } from '@/member';
import { FallbackErrorMsg, useGoHome } from '@/navigation';
import { notificationService, track } from '@/reporting';

import { CMSBlockRenderer } from './blocks/CMSBlockRenderer';
import { Spacer } from './blocks/Spacer';
import { Stepper } from './blocks/Stepper';
import { Wrapper } from './blocks/Wrapper';
import type { JourneyButtonAction, JourneyScreen } from './document/journeyDocument';
import { stepAfter, titleOfStep } from './document/steps';
import { useGetJourney } from './document/useGetJourney';
import { useBlockBackNavigation } from './useBlockBackNavigation';
import { useJourneyEnd } from './useJourneyEnd';

interface JourneyProps {
  steps: JourneyScreen[];
  /** The step shown, from 0. */
  number: number;
  onFinish: () => void;
}

function useButtonActions({ steps, number, onFinish }: JourneyProps) {
  const isLastStep = number === steps.length - 1;
  const reachEnd = useJourneyEnd(isLastStep);

  function moveTo(next: number) {
    if (next < steps.length) {
      return router.setParams<'/onboarding-journey'>({
        activeScreenNumber: String(next),
        title: titleOfStep(steps, next),
      });
    }
    if (!isLastStep) reachEnd();
    onFinish();
  }

  return async (action: JourneyButtonAction) => {
    switch (action) {
      case 'next':
        return moveTo(stepAfter(steps, number, await notificationService.checkHasRequestedPermissions()));
      case 'previous':
        return moveTo(Math.max(0, number - 1));
      case 'finish':
        return onFinish();
      case 'request-notification-service': {
        const isGranted = await notificationService.requestPermissions();
        moveTo(number + 1);
        const press = { contentName: 'marketing opt-in', contentType: 'button', linkDestination: '' };
        void track('basic content interaction', press);
        if (isGranted) void track('marketing decision', { label: 'push' });
      }
    }
  };
}

function Journey(props: JourneyProps) {
  const { steps, number } = props;
  const act = useButtonActions(props);
  const step = steps[number];
  if (!step) return <FallbackErrorMsg showSpinner />;
  return (
    <Wrapper screenType={step.blockType}>
      {step.contentBlocks.map((block, index) =>
        block.blockType === 'stepper' ? (
          // The same one on every step, so that it moves on.
          <Spacer key="stepper" blockType="stepper" screenType={step.blockType}>
            <Stepper steps={steps} number={number} />
          </Spacer>
        ) : (
          <CMSBlockRenderer
            key={`${number}.${index}`}
            block={block}
            screenType={step.blockType}
            handleButtonAction={(action) => void act(action)}
          />
        ),
      )}
    </Wrapper>
  );
}

function useParsedLocalSearchParams() {
  const { activeScreenNumber = '0', returnHref } = useLocalSearchParams<'/onboarding-journey'>();
  return { activeScreenNumber: parseInt(activeScreenNumber, 10), returnHref };
}

/** A few steps in which new members say what they like. Editors write them; whatever these hold, the way home is open. */
export function OnboardingJourneyScreen() {
  const { activeScreenNumber, returnHref } = useParsedLocalSearchParams();
  const { steps, obstacle, error } = useGetJourney();
  const goHome = useGoHome();
  const { setHasSeenOnboardingFlow, cleanSelectedCategoryAnswers } = useMemberScopedOnboardingFlowStore();

  const isOver = useRef(false);
  useBlockBackNavigation(
    () => isOver.current,
    () => {
      if (activeScreenNumber === 0) BackHandler.exitApp();
    },
  );

  function leave() {
    isOver.current = true;
    if (returnHref) router.dismissTo(returnHref);
    else goHome();
  }

  const giveUp = useEffectEvent(() => {
    if (error) Logger.error('useOnboardingJourneyScreen', error.message);
    // What is only out of reach now comes again at the next start.
    if (obstacle === 'none') setHasSeenOnboardingFlow(true);
    leave();
  });
  useEffect(() => {
    if (obstacle) giveUp();
  }, [obstacle]);

  function finish() {
    setHasSeenOnboardingFlow(true);
    cleanSelectedCategoryAnswers();
    leave();
  }

  return steps ? <Journey steps={steps} number={activeScreenNumber} onFinish={finish} /> : <FullScreenLoader />;
}
