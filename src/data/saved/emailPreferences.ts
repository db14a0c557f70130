import { type MutationFunctionContext, type MutationOptions, useMutation } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { ACCOUNT_API_BASE_URL } from '@/config';
import { storageByMemberId, useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { optimisticallyUpdateGetMemberAccount, refetchGetMemberAccount, rememberedAccount } from '@/member';
import { apiClient, memberHeader, ofMember, queryClient } from '@/network';

const postMemberEmailPreferencesMutationKey = 'post-member-email-preferences';

/** Lies among a member's things until their refusal has been sent, which may take until their next sign-in. */
const UNSENT_REFUSAL = 'unsent-email-refusal';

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

function show(emailPreferences: Partial<EmailPreferences>, context: MutationFunctionContext) {
  const subject = subjectOf(context);
  const remembered = rememberedAccount.read(subject);
  // A start in a dead spot shows it too.
  if (subject && remembered) rememberedAccount.keep(subject, { ...remembered, ...emailPreferences });
  return optimisticallyUpdateGetMemberAccount({ data: emailPreferences, isAuthenticated: subject });
}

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
    if (chosen.emailOptIn) storageByMemberId.removeItem(UNSENT_REFUSAL);
    else storageByMemberId.setItem(UNSENT_REFUSAL, 'yes');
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
  onSettled(_answer, _error, _chosen, earlier, context) {
    const subject = subjectOf(context);
    const isLast = queryClient.isMutating({ mutationKey: keyOf(subject) }) === 1;
    if (isLast && subject === useAuth0Store.getState().sub) storageByMemberId.removeItem(UNSENT_REFUSAL);
    if (!earlier || !ofThisRun.has(earlier)) void refetchGetMemberAccount();
  },
};

/** Defaults of the key instead of options of the hook: a choice made offline is sent after a restart too. */
export function registerEmailPreferences() {
  queryClient.setMutationDefaults([postMemberEmailPreferencesMutationKey], mutation);
  useAuth0Store.subscribe((now, before) => {
    if (now.quorvex_id === before.quorvex_id || !storageByMemberId.getItem(UNSENT_REFUSAL)) return;
    const request = queryClient.getMutationCache().build(queryClient, { mutationKey: keyOf(now.sub) });
    request.execute({ emailOptIn: false }).catch(() => {
      // Nobody has seen it fail, so it stays for another sign-in.
      if (now.sub === useAuth0Store.getState().sub) storageByMemberId.setItem(UNSENT_REFUSAL, 'yes');
    });
  });
}

/** Says whether the member wants marketing by e-mail. */
export function usePostMemberEmailPreferences() {
  const subject = useAuth0Store((state) => state.sub);
  return useMutation<unknown, Error, EmailPreferences, Earlier>({ mutationKey: keyOf(subject) });
}
