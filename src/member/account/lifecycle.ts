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
export const getDaysTillDate = (date: string | null | undefined, now = Date.now()) =>
  Math.floor((wholeSeconds(Date.parse(date ?? '')) - wholeSeconds(now)) / DAY);

/** The same where something has to be done in time: on its last day a status still has one. */
export function getDaysToExpiry(expires: string | null | undefined) {
  const days = getDaysTillDate(expires);
  return days === 0 && Date.parse(expires ?? '') > Date.now() ? 1 : days;
}

export const isExpiring = ({ expires, state, isGraduate }: Pick<MemberAccount, 'expires' | 'state' | 'isGraduate'>) =>
  Boolean(expires) && state !== 'Expired' && !isGraduate && getDaysTillDate(expires) <= EXPIRY_THRESHOLD;

/** Whether students have proved their status anew since it was to end at `expiresBefore`. */
export const isRenewed = (
  { expires, state, isGraduate }: Pick<MemberAccount, 'expires' | 'state' | 'isGraduate'>,
  expiresBefore: string | null | undefined,
) => state === 'Verified' && !isGraduate && Date.parse(expires ?? '') - Date.parse(expiresBefore ?? '') > DAY;

export function useLifecycleManagement() {
  'use no memo'; // the status runs out while nothing else changes
  const isManaged = useFlag('lifecycle-management', false);
  const { data: account } = useGetMemberAccount();
  return { isMemberExpiring: isManaged && account !== undefined && isExpiring(account) };
}
