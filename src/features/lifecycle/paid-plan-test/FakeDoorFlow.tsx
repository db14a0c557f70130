import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';
import { useClient, useMemberScopedGraduatedModalStore } from '@/member';
import { track } from '@/reporting';

import { ArchedHeader } from '../pieces/ArchedHeader';
import { ChoiceButton } from '../pieces/ChoiceButton';
import { ContentSection } from './ContentSection';
import { tickedReasons } from './flowActions';
import type { FlowAction, FlowCheckboxItem, FlowScreenConfig, FlowSection, FlowSelectItem } from './flowTypes';

const SCREEN_NAMES: Partial<Record<string, string>> = {
  subscribe: 'Enjoy graduate benefits with Quorvex Nexalume',
  subscribe_success: 'Nexalume Free Access Confirmation',
  feedback_intro: 'Whats Holding You Back',
  feedback_thank_you: 'Nexalume Thanks For Your Feedback',
  greetings: 'You have been reverified',
};

/** Sent for each screen, and again for each choice on it. */
function useTrackFlowScreen(current: FlowScreenConfig) {
  useEffect(() => {
    const screenPathname = SCREEN_NAMES[current.id];
    if (screenPathname) void track('screen view', { screenPathname });
  }, [current]);
}

const pickPlan = (section: FlowSection, plan: FlowSelectItem): FlowSection =>
  section.type === 'select'
    ? { ...section, items: section.items.map((item) => ({ ...item, selected: item === plan })) }
    : section;

const tick = (section: FlowSection, reason: FlowCheckboxItem): FlowSection =>
  section.type === 'checkboxes'
    ? {
        ...section,
        items: section.items.map((item) => (item === reason ? { ...item, selected: !item.selected } : item)),
      }
    : section;

/** With nothing left to show, the flow leads the member on to where they were going. */
function end() {
  const { setHasSeenGraduateFakeDoorModal, setHasSeenGraduatedModal } = useMemberScopedGraduatedModalStore.getState();
  setHasSeenGraduateFakeDoorModal(true);
  setHasSeenGraduatedModal(true);
}

/** Asks whether the member would pay, and ends with the news that they needn't. */
export function FakeDoorFlow({ screen }: { screen: FlowScreenConfig }) {
  const { top, bottom } = useSafeAreaInsets();
  const flagClient = useClient();
  const [current, setCurrent] = useState(screen);
  useTrackFlowScreen(current);

  const changeSections = (change: (section: FlowSection) => FlowSection) =>
    setCurrent({ ...current, sections: current.sections?.map(change) });

  function navigateFlow(action: FlowAction) {
    const transition = current[action];
    transition?.onAction?.({ current, flagClient, track, redirect: end });
    if (transition?.screen) setCurrent(transition.screen);
  }

  const { title, headerIcon, ctaNext, ctaCancel, ctaFinal, ctaVariant } = current;
  return (
    <Box flex={1} backgroundColor="white" style={{ paddingTop: top, paddingBottom: bottom }}>
      <ScrollView key={title} contentContainerStyle={{ flexGrow: 1 }} showsVerticalScrollIndicator={false}>
        <ArchedHeader title={title} color="brand_acid_green" Icon={headerIcon} iconSize={50} />
        <ContentSection
          current={current}
          setSubscription={(plan) => changeSections((section) => pickPlan(section, plan))}
          setFeedback={(reason) => changeSections((section) => tick(section, reason))}
        />
      </ScrollView>
      <Box gap="s2" padding="s4">
        {ctaNext && (
          <ChoiceButton
            label={ctaNext}
            isPrimary
            isDisabled={ctaVariant === 'feedback' && tickedReasons(current).length === 0}
            onPress={() => navigateFlow('next')}
          />
        )}
        {ctaCancel && <ChoiceButton label={ctaCancel} onPress={() => navigateFlow('cancel')} />}
        {ctaFinal && <ChoiceButton label={ctaFinal} isPrimary onPress={() => navigateFlow('final')} />}
      </Box>
    </Box>
  );
}
