import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { Box, theme } from '@/design-system';
import { IdCard, useCardOfMember } from '@/features/id-card';
import { useIsSignedIn } from '@/identity';
import { type MemberAccount, useFlag, useMemberScopedGraduatedModalStore } from '@/member';
import { track } from '@/reporting';

import { ExpiringSoonText } from '../status/ExpiringSoonText';
import { KeepSavingPostStudyButton } from '../status/KeepSavingPostStudyButton';
import { ReverifyButton } from '../status/ReverifyButton';
import type { StatusAction } from '../status/statusAction';
import { HaloBanner } from './HaloBanner';

const MENU_PADDING = theme.boxVariants.constrainMaxWidth.paddingHorizontal;

function changeStatus(action: StatusAction) {
  if (action === 'grad-flow') {
    router.push('/status-selection');
    return;
  }
  void track('content interaction', {
    eventCategory: 'reverification',
    contentName: action === 'verify' ? 'verify now' : 'reverify now',
    contentType: 'button',
    linkDestination: '',
    placement: action === 'verify' ? 'id' : 'id-alert',
    shoppable: 'non-shoppable',
  });
  router.push({ pathname: '/verify', params: { action } });
}

function browse() {
  void track('content interaction', {
    contentName: 'Browse Student Deals',
    contentType: 'button',
    linkDestination: '/search',
    placement: 'id-card',
    shoppable: 'non-shoppable',
  });
  router.push('/search');
}

/** True from the first time on that a member looks at the screen: the card then shows that it moves. */
function useHasBeenSeen() {
  const isSignedIn = useIsSignedIn();
  const [hasBeenSeen, setHasBeenSeen] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) setHasBeenSeen(true);
    }, [isSignedIn]),
  );
  return isSignedIn && hasBeenSeen;
}

/** A member's card, and what they can do with it. */
export function MemberSection({ account }: { account: MemberAccount }) {
  const card = useCardOfMember(account);
  const isFlipOn = useFlag('id-card-flip', false);
  const willBecomeGraduate = useMemberScopedGraduatedModalStore((state) => state.expiryAlertsDisabled);
  const hasBeenSeen = useHasBeenSeen();
  return (
    <>
      <Box width="100%" maxWidth={500} alignSelf="center" marginBottom="-s16">
        <IdCard {...card} enableCardFlip={isFlipOn} enableIntroWiggle={hasBeenSeen} />
      </Box>
      <Box variant="constrainMaxWidth" paddingHorizontal={{ ...MENU_PADDING, phone: 's12' }}>
        <ExpiringSoonText expiry={card.expires} />
        <Box marginBottom="s4">
          <ReverifyButton
            state={card.state}
            isGraduate={card.isGraduate}
            willBecomeGraduate={willBecomeGraduate}
            onPress={changeStatus}
          />
          <KeepSavingPostStudyButton />
        </Box>
        <HaloBanner onPress={browse} />
      </Box>
    </>
  );
}
