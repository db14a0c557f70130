import { type MutationFunctionContext, type MutationOptions, onlineManager, useMutation } from '@tanstack/react-query';
import { isAxiosError } from 'axios';

import { ACCOUNT_API_BASE_URL } from '@/config';
import { storageByMemberId, useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import {
  optimisticallyUpdateGetMemberAccount,
  refetchGetMemberAccount,
  registerAccountChange,
  rememberedAccount,
} from '@/member';
import { apiClient, memberHeader, ofMember, queryClient } from '@/network';

const postMemberEmailPreferencesMutationKey = 'post-member-email-preferences';

/** Lies among a member's things until their refusal has been sent, which may take until their next sign-in. */
const UNSENT_REFUSAL = 'unsent-email-refusal';

interface EmailPreferences {
  emailOptIn: boolean;
}

const keyOf = (subject: string | null) => [postMemberEmailPreferencesMutationKey, ofMember(subject)];

function subjectOf({ mutationKey }: MutationFunctionContext) {
  const [, marker] = (mutationKey ?? []) as [string?, { isAuthenticated?: string }?];
  return marker?.isAuthenticated ?? null;
}

/** Without a connection, there may be no fresh token for the request either. */
const hasNotArrived = (error: Error) => isAxiosError(error) && ['ERR_NETWORK', 'AO_EXP'].includes(error.code ?? '');

/** As a start or a sign-in sends it. */
const REFUSAL: EmailPreferences = { emailOptIn: false };

/** Whoever made these sees what becomes of them. Others wait for the network, or are sent by a later start. */
const madeInSight = new WeakSet<EmailPreferences>();

const isRefusalUnsent = () => Boolean(storageByMemberId.getItem(UNSENT_REFUSAL));

const isLast = (subject: string | null) => queryClient.isMutating({ mutationKey: keyOf(subject) }) === 1;

const mutation: MutationOptions<unknown, Error, EmailPreferences> = {
  /** One after the other: of several choices the last one counts. */
  scope: { id: postMemberEmailPreferencesMutationKey },
  /** A start in a dead spot sends what waits before the phone has told that there is no network. */
  retry: (failures, error) => failures < 3 && hasNotArrived(error),
  async onMutate(chosen, context) {
    if (chosen === REFUSAL) return; // it shows already, and would only hold up the account
    if (onlineManager.isOnline()) madeInSight.add(chosen);
    if (chosen.emailOptIn) storageByMemberId.removeItem(UNSENT_REFUSAL);
    else storageByMemberId.setItem(UNSENT_REFUSAL, 'yes');
    await optimisticallyUpdateGetMemberAccount({ data: chosen, isAuthenticated: subjectOf(context) });
  },
  async mutationFn({ emailOptIn }, context) {
    const { data } = await apiClient.post<unknown>(
      `${ACCOUNT_API_BASE_URL}/v6.0/account/update-email-settings`,
      { EmailOptIn: emailOptIn },
      { headers: memberHeader(subjectOf(context)) },
    );
    return data;
  },
  onSuccess(_answer, chosen, _context, context) {
    const subject = subjectOf(context);
    const account = rememberedAccount.read(subject);
    if (subject && account) rememberedAccount.keep(subject, { ...account, ...chosen });
  },
  async onError(error, chosen, _context, context) {
    Logger.error('usePostMemberEmailPreferences', error.message);
    const subject = subjectOf(context);
    const account = rememberedAccount.read(subject);
    const staysRefused = !chosen.emailOptIn && !madeInSight.has(chosen);
    if (!account || staysRefused || !isLast(subject)) return;
    await optimisticallyUpdateGetMemberAccount({
      data: { emailOptIn: account.emailOptIn },
      isAuthenticated: subject,
    });
  },
  onSettled(_answer, error, chosen, _context, context) {
    const subject = subjectOf(context);
    const isKnown = !error || madeInSight.has(chosen);
    if (isKnown && isLast(subject) && subject === useAuth0Store.getState().sub)
      storageByMemberId.removeItem(UNSENT_REFUSAL);
    // An account that was fetched meanwhile may not know of the choice.
    void refetchGetMemberAccount(!error && madeInSight.has(chosen) ? { stale: true } : {});
  },
};

/** Defaults of the key instead of options of the hook: a choice made offline is sent after a restart too. */
export function registerEmailPreferences() {
  queryClient.setMutationDefaults([postMemberEmailPreferencesMutationKey], mutation);
  registerAccountChange<EmailPreferences>(
    postMemberEmailPreferencesMutationKey,
    (chosen) => chosen ?? (isRefusalUnsent() ? REFUSAL : undefined),
  );
  useAuth0Store.subscribe((now, before) => {
    const isNew = before.isLoading || now.quorvex_id !== before.quorvex_id;
    const mutationKey = keyOf(now.sub);
    if (now.isLoading || !isNew || !isRefusalUnsent() || queryClient.isMutating({ mutationKey })) return;
    const request = queryClient.getMutationCache().build(queryClient, { mutationKey });
    request.execute(REFUSAL).catch(() => {}); // it's logged, and stays for another time
  });
}

/** Says whether the member wants marketing by e-mail. */
export function usePostMemberEmailPreferences() {
  const subject = useAuth0Store((state) => state.sub);
  return useMutation<unknown, Error, EmailPreferences>({ mutationKey: keyOf(subject) });
}
