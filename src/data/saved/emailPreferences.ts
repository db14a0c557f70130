import { type MutationFunctionContext, type MutationOptions, useMutation } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { ACCOUNT_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { optimisticallyUpdateGetMemberAccount, refetchGetMemberAccount } from '@/member';
import { apiClient, memberHeader, ofMember, queryClient } from '@/network';

const postMemberEmailPreferencesMutationKey = 'post-member-email-preferences';

interface EmailPreferences {
  emailOptIn: boolean;
}

/** What was chosen before; nothing when the account isn't known. */
type Earlier = Partial<EmailPreferences> | undefined;

const keyOf = (subject: string | null) => [postMemberEmailPreferencesMutationKey, ofMember(subject)];

function subjectOf({ mutationKey }: MutationFunctionContext) {
  const [, marker] = (mutationKey ?? []) as [string?, { isAuthenticated?: string }?];
  return marker?.isAuthenticated ?? null;
}

const show = (emailPreferences: Partial<EmailPreferences>, context: MutationFunctionContext) =>
  optimisticallyUpdateGetMemberAccount({ data: emailPreferences, isAuthenticated: subjectOf(context) });

/** Without a connection, there may be no fresh token for the request either. */
const hasNotArrived = (error: Error) => isAxiosError(error) && ['ERR_NETWORK', 'AO_EXP'].includes(error.code ?? '');

/** What was chosen before each choice of this run. An account fetched at a start may not know of the last run's. */
const ofThisRun = new WeakSet<object>();

const mutation: MutationOptions<unknown, Error, EmailPreferences, Earlier> = {
  /** One after the other: of several choices the last one counts. */
  scope: { id: postMemberEmailPreferencesMutationKey },
  /** A start in a dead spot sends what waits before the phone has told that there is no network. */
  retry: (failures, error) => failures < 3 && hasNotArrived(error),
  async onMutate(chosen, context) {
    const { prevDataPriorToUpdate: account } = await show(chosen, context);
    if (!account) return undefined;
    const earlier = { emailOptIn: account.emailOptIn };
    ofThisRun.add(earlier);
    return earlier;
  },
  async mutationFn({ emailOptIn }, context) {
    const { data } = await apiClient.post<unknown>(
      `${ACCOUNT_API_BASE_URL}/v6.0/account/update-email-settings`,
      { EmailOptIn: emailOptIn },
      { headers: memberHeader(subjectOf(context)) },
    );
    return data;
  },
  async onError(error, _, earlier, context) {
    Logger.error('usePostMemberEmailPreferences', error.message);
    if (earlier) await show(earlier, context);
  },
  onSettled(_answer, _error, _chosen, earlier) {
    if (!earlier || !ofThisRun.has(earlier)) void refetchGetMemberAccount();
  },
};

/** Defaults of the key instead of options of the hook: a choice made offline is sent after a restart too. */
export const registerEmailPreferences = () =>
  queryClient.setMutationDefaults([postMemberEmailPreferencesMutationKey], mutation);

/** Says whether the member wants marketing by e-mail. */
export function usePostMemberEmailPreferences() {
  const subject = useAuth0Store((state) => state.sub);
  return useMutation<unknown, Error, EmailPreferences, Earlier>({ mutationKey: keyOf(subject) });
}
