import { notifyManager } from '@tanstack/react-query';
import { isAxiosError } from 'axios';
import { create } from 'zustand';

import { useAuth0Store, useIsSignedIn } from '@/identity';
import { queryClient } from '@/network';

import { useAuthStore } from '../authStore';
import { accountOptions, refetchGetMemberAccount, useGetMemberAccount } from './account';

/**
 * When the last answer and the last failure came that count no more, as the member's status may be another now. An
 * account remembered from an earlier run has the time 0.
 */
const useOutdated = create(() => ({ answeredAt: 0, failedAt: 0 }));

/** Nobody is kept waiting for the next try of a service that hangs. */
const hasHung = (failure: unknown) => isAxiosError(failure) && failure.code === 'ECONNABORTED';

export type AccountCheck = 'waiting' | 'failed' | 'known';

/**
 * Whether an account has come since the member signed in, or was last at the verification pages. Once it's known, it
 * stays so whatever becomes of later requests.
 */
export function useAccountCheck({ enabled = true } = {}): AccountCheck {
  const { data, dataUpdatedAt, errorUpdatedAt, failureReason, isPaused } = useGetMemberAccount({ enabled });
  const { answeredAt, failedAt } = useOutdated();
  if (data && dataUpdatedAt !== answeredAt) return 'known';
  return isPaused || errorUpdatedAt > failedAt || hasHung(failureReason) ? 'failed' : 'waiting';
}

/** Asks who the member is now. Until that is answered, `useAccountCheck` says "waiting". */
export function checkAccount() {
  const { queryKey } = accountOptions(useAuth0Store.getState().sub);
  const { dataUpdatedAt = 0, errorUpdatedAt = 0 } = queryClient.getQueryState(queryKey) ?? {};
  return notifyManager.batch(() => {
    useOutdated.setState({ answeredAt: dataUpdatedAt, failedAt: errorUpdatedAt });
    // What is on its way may tell of the time before, or hang.
    void queryClient.cancelQueries({ queryKey });
    return refetchGetMemberAccount();
  });
}

export type MemberStatus = 'visitor' | 'waiting' | 'failed' | 'unverified' | 'verified';

/** What the app can say of the member's status. Nobody is told to prove what they may have proved already. */
export function useMemberStatus(): MemberStatus {
  const isSignedIn = useIsSignedIn();
  const isVerified = useAuthStore((state) => state.userIsVerified);
  const { data: account } = useGetMemberAccount({ enabled: false });
  const check = useAccountCheck({ enabled: !isVerified });
  if (!isSignedIn) return 'visitor';
  if (isVerified) return 'verified';
  if (check !== 'known') return check;
  return account?.state === 'Verified' ? 'verified' : 'unverified'; // a moment before the store says so
}
