import { differenceInDays } from 'date-fns/differenceInDays';
import { usePathname } from 'expo-router';

import {
  EXPIRY_THRESHOLD,
  type MemberAccount,
  SHOW_REVERIFY_MODAL_INTERVAL,
  getDaysTillDate,
  useFlag,
  useGetMemberAccount,
  useMemberScopedGraduatedModalStore,
} from '@/member';

import type { LaunchFlowResult } from './decideAction';

interface Facts {
  account: Pick<MemberAccount, 'state' | 'isGraduate' | 'expires'> | undefined;
  isFlowOn: boolean;
  isReverificationOn: boolean;
  hasSeenGraduateFakeDoorModal: boolean;
  hasSeenGraduatedModal: boolean;
  showWillBecomeGradModal: boolean;
  expiryAlertsDisabled: boolean;
  hasUserBecomeStuck: boolean;
  lastSeenReverifyModalDate?: string;
}

function isReverificationDue({ account, lastSeenReverifyModalDate: lastSeen }: Facts) {
  if (!account?.expires || account.state !== 'Verified') return false;
  const daysSinceLastSeen = lastSeen ? differenceInDays(new Date(), new Date(lastSeen)) : Infinity;
  return getDaysTillDate(account.expires) <= EXPIRY_THRESHOLD && daysSinceLastSeen >= SHOW_REVERIFY_MODAL_INTERVAL;
}

/** Whether the end of student status has something to tell or to ask. */
export function isGraduateFlowDue(facts: Facts) {
  const { account } = facts;
  if (!facts.isFlowOn || facts.hasUserBecomeStuck) return false;
  const isExpiredStudent = account?.state === 'Expired' && account.isGraduate === false;
  return (
    (isExpiredStudent && !facts.hasSeenGraduateFakeDoorModal) ||
    (isReverificationDue(facts) && facts.isReverificationOn && !facts.expiryAlertsDisabled) ||
    facts.showWillBecomeGradModal ||
    (account?.isGraduate === true && !facts.hasSeenGraduatedModal)
  );
}

/** Screens on which the member is busy proving or opening something. */
const BUSY_PATHS = ['/webview', '/login', '/verify'];

export function useGraduateFlow(): LaunchFlowResult {
  'use no memo'; // the status runs out while nothing else changes
  const { data: account } = useGetMemberAccount();
  const isFlowOn = useFlag('graduates', false);
  const isReverificationOn = useFlag('reverification-modals', false);
  const seen = useMemberScopedGraduatedModalStore();
  const pathname = usePathname();

  // Until the store holds what this member has seen, they would get it all again.
  const isDue =
    seen.isHydratedForCurrentMember() && isGraduateFlowDue({ ...seen, account, isFlowOn, isReverificationOn });
  const isBusy = BUSY_PATHS.some((path) => pathname.includes(path));
  return { isLoading: false, action: isDue && !isBusy && 'graduate-flow' };
}
