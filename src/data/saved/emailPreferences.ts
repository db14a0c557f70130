import { type MutationFunctionContext, type MutationOptions, useMutation } from '@tanstack/react-query';

import { ACCOUNT_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { optimisticallyUpdateGetMemberAccount, refetchGetMemberAccount } from '@/member';
import { apiClient, queryClient } from '@/network';

import { memberHeader } from './savedItems';

const postMemberEmailPreferencesMutationKey = 'post-member-email-preferences';

interface EmailPreferences {
  emailOptIn: boolean;
}

/** What was chosen before; nothing when the account isn't known. */
type Earlier = Partial<EmailPreferences> | undefined;

const keyOf = (subject: string | null) => [
  postMemberEmailPreferencesMutationKey,
  { isAuthenticated: subject ?? undefined },
];

function subjectOf({ mutationKey }: MutationFunctionContext) {
  const [, marker] = (mutationKey ?? []) as [string?, { isAuthenticated?: string }?];
  return marker?.isAuthenticated ?? null;
}

const show = (emailPreferences: Partial<EmailPreferences>, context: MutationFunctionContext) =>
  optimisticallyUpdateGetMemberAccount({ data: emailPreferences, isAuthenticated: subjectOf(context) });

const mutation: MutationOptions<unknown, Error, EmailPreferences, Earlier> = {
  async onMutate(chosen, context) {
    const { prevDataPriorToUpdate: account } = await show(chosen, context);
    return account && { emailOptIn: account.emailOptIn };
  },
  async mutationFn({ emailOptIn }, context) {
    const { data } = await apiClient.post<unknown>(
      `${ACCOUNT_API_BASE_URL}/v6.0/account/update-email-settings`,
      { EmailOptIn: emailOptIn },
      { headers: { ...memberHeader(subjectOf(context)), 'qx-source': 'app' } },
    );
    return data;
  },
  async onError(error, _, earlier, context) {
    Logger.error('usePostMemberEmailPreferences', error.message);
    if (earlier) await show(earlier, context);
  },
  onSettled(_answer, _error, _chosen, earlier) {
    if (!earlier) void refetchGetMemberAccount();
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
