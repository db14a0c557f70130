import { getDaysToExpiry, useFlag, useGetMemberAccount, useMemberScopedGraduatedModalStore } from '@/member';

import { type GraduateModalInputs, type GraduateModalKind, chooseGraduateModal } from './chooseGraduateModal';
import { useIsFlowPostponed } from './postponedFlow';

const FRESH_VISIT: GraduateModalInputs = { hasDismissedReverifyModal: false, joinNexalumeFailed: false };

/** What the flow shows during a visit; without one, what it would open with. */
export function useActiveGraduateModal(visit = FRESH_VISIT): GraduateModalKind {
  'use no memo'; // the status runs out while nothing else changes
  const { data: account } = useGetMemberAccount();
  const seen = useMemberScopedGraduatedModalStore();
  const isReverificationOn = useFlag('reverification-modals', false);
  const fakeDoorVariant = useFlag('nexalume-fake-door-v2', 'off');
  const isPostponed = useIsFlowPostponed();

  // Until the store holds what this member has seen, they would get it all again.
  if (!seen.isHydratedForCurrentMember()) return 'dismiss';
  return chooseGraduateModal({
    ...seen,
    ...visit,
    account,
    daysToExpiry: getDaysToExpiry(account?.expires),
    isReverificationOn,
    fakeDoorVariant,
    hasUserBecomeStuck: seen.hasUserBecomeStuck || isPostponed,
  });
}
