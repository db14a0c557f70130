import { differenceInDays } from 'date-fns/differenceInDays';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { create } from 'zustand';

import { useActiveGraduateModal } from '@/features/lifecycle';
import {
  EXPIRY_THRESHOLD,
  type MemberAccount,
  SHOW_REVERIFY_MODAL_INTERVAL,
  getDaysToExpiry,
  useFlag,
  useGetMemberAccount,
  useMemberScopedGraduatedModalStore,
} from '@/member';

import type { LaunchFlowResult } from './decideAction';

interface Facts {
  account: Pick<MemberAccount, 'state' | 'isGraduate' | 'expires'> | undefined;
  isReverificationOn: boolean;
  hasSeenGraduateFakeDoorModal: boolean;
  hasSeenGraduatedModal: boolean;
  showWillBecomeGradModal: boolean;
  expiryAlertsDisabled: boolean;
  lastSeenReverifyModalDate?: string;
}

function isReverificationDue({ account, lastSeenReverifyModalDate: lastSeen }: Facts) {
  if (account?.state !== 'Verified') return false;
  const daysToExpiry = getDaysToExpiry(account.expires);
  const daysSinceLastSeen = lastSeen ? differenceInDays(new Date(), new Date(lastSeen)) : Infinity;
  return daysToExpiry > 0 && daysToExpiry <= EXPIRY_THRESHOLD && daysSinceLastSeen >= SHOW_REVERIFY_MODAL_INTERVAL;
}

/** Why the end of student status has to be talked about now, if at all. */
export function reasonForGraduateFlow(facts: Facts) {
  const { account } = facts;
  if (facts.showWillBecomeGradModal) return 'keeps saving';
  if (account?.state === 'Expired' && !account.isGraduate && !facts.hasSeenGraduateFakeDoorModal) return 'expired';
  if (isReverificationDue(facts) && facts.isReverificationOn && !facts.expiryAlertsDisabled) return 'expiring';
  if (account?.isGraduate && !facts.hasSeenGraduatedModal) return 'graduate';
  return undefined;
}

/** The reason for which the flow has been open since the start of the app, for as long as it holds. */
const useToldReasonStore = create<{ told?: string }>(() => ({}));

/** Screens on which the member is busy proving or opening something. */
const BUSY_PATHS = ['/webview', '/login', '/verify'];

/** Opens the graduate flow once for each reason, if it has anything to show then. */
export function useGraduateFlow(): LaunchFlowResult {
  'use no memo'; // the status runs out while nothing else changes
  const { data: account } = useGetMemberAccount();
  const isFlowOn = useFlag('graduates', false);
  const isReverificationOn = useFlag('reverification-modals', false);
  const seen = useMemberScopedGraduatedModalStore();
  const hasSomethingToShow = useActiveGraduateModal() !== 'dismiss';
  const told = useToldReasonStore((state) => state.told);
  const pathname = usePathname();

  const reason = isFlowOn && hasSomethingToShow && reasonForGraduateFlow({ ...seen, account, isReverificationOn });
  const reasonOfMember = reason ? `${account?.id} ${reason}` : undefined;
  const isOpen = pathname.startsWith('/graduate-flow');
  useEffect(() => {
    if (isOpen || !reasonOfMember) useToldReasonStore.setState({ told: reasonOfMember });
  }, [isOpen, reasonOfMember]);

  const isNews = reasonOfMember !== undefined && reasonOfMember !== told;
  const isBusy = BUSY_PATHS.some((path) => pathname.includes(path));
  return { isLoading: false, action: isNews && !isBusy && 'graduate-flow' };
}
