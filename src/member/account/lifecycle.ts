import { useGetMemberAccount, type MemberAccount } from './account';
import { useFlag } from '../flags/useFlag';

const DAY = 86_400_000;
const SECOND = 1000;

/** A status that ends within this many days counts as expiring. */
export const EXPIRY_THRESHOLD = 30;

/** Days between two prompts to prove the status again. */
export const SHOW_REVERIFY_MODAL_INTERVAL = 7;

const wholeSeconds = (time: number) => Math.floor(time / SECOND) * SECOND;

/** Whole days from now to a date; negative when it has passed, not a number when there is none or it can't be read. */
export const getDaysTillDate = (date: string | null | undefined) =>
  Math.floor((wholeSeconds(Date.parse(date ?? '')) - wholeSeconds(Date.now())) / DAY);

export const isExpiring = ({ expires, state, isGraduate }: Pick<MemberAccount, 'expires' | 'state' | 'isGraduate'>) =>
  Boolean(expires) && state !== 'Expired' && !isGraduate && getDaysTillDate(expires) <= EXPIRY_THRESHOLD;

export function useLifecycleManagement() {
  'use no memo'; // the status runs out while nothing else changes
  const isManaged = useFlag('lifecycle-management', false);
  const { data: account } = useGetMemberAccount();
  return { isMemberExpiring: isManaged && account !== undefined && isExpiring(account) };
}
