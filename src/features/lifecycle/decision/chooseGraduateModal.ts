import { EXPIRY_THRESHOLD, type MemberAccount } from '@/member';

export type GraduateModalKind =
  /** Nothing to show: the flow is left, or doesn't open. */
  'dismiss' | 'error' | 'reverify' | 'graduate-fake-door' | 'isGraduate' | 'willGraduate';

/** What is known only of this visit to the flow. */
export interface GraduateModalInputs {
  hasDismissedReverifyModal: boolean;
  joinNexalumeFailed: boolean;
}

interface Facts extends GraduateModalInputs {
  account: Pick<MemberAccount, 'state' | 'isGraduate'> | undefined;
  /** Not a number while there is no date. */
  daysToExpiry: number;
  isReverificationOn: boolean;
  /** Which version of the paid-plan test runs, or "off". */
  fakeDoorVariant: string;
  hasSeenGraduateFakeDoorModal: boolean;
  hasSeenGraduatedModal: boolean;
  showWillBecomeGradModal: boolean;
  expiryAlertsDisabled: boolean;
  hasUserBecomeStuck: boolean;
}

const isExpiryToAsk = (facts: Facts) =>
  facts.daysToExpiry > 0 &&
  facts.daysToExpiry <= EXPIRY_THRESHOLD &&
  facts.isReverificationOn &&
  !facts.expiryAlertsDisabled &&
  !facts.showWillBecomeGradModal &&
  !facts.hasDismissedReverifyModal;

/** What the member is told or asked now about the end of their student status; the first that applies wins. */
export function chooseGraduateModal(facts: Facts): GraduateModalKind {
  const isGraduate = facts.account?.isGraduate === true;
  const isExpired = facts.account?.state === 'Expired';
  if (facts.hasUserBecomeStuck) return 'dismiss';
  if (facts.joinNexalumeFailed) return 'error';
  if (!isGraduate && (isExpired || isExpiryToAsk(facts))) return 'reverify';
  if (facts.fakeDoorVariant !== 'off' && !facts.hasSeenGraduateFakeDoorModal) return 'graduate-fake-door';
  if (isGraduate && !facts.hasSeenGraduatedModal) return 'isGraduate';
  if (!isGraduate && facts.showWillBecomeGradModal) return 'willGraduate';
  return 'dismiss';
}
