import { type MutationFunctionContext, type MutationOptions, useMutation } from '@tanstack/react-query';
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
import { appState } from '@/platform/app-state';

const postMemberEmailPreferencesMutationKey = 'post-member-email-preferences';

/** Lies among a member's things until their refusal has been sent, which may take until their next sign-in. */
const UNSENT_REFUSAL = 'unsent-email-refusal';

interface EmailPreferences {
  emailOptIn: boolean;
}

const keyOf = (subject: string | null) => [postMemberEmailPreferencesMutationKey, ofMember(subject)];

/** A member's choices are sent one after the other, as the last one counts. Nobody waits for somebody else's. */
const requestOf = (subject: string | null) => ({
  mutationKey: keyOf(subject),
  scope: { id: `${postMemberEmailPreferencesMutationKey} of ${subject}` },
});

function subjectOf({ mutationKey }: MutationFunctionContext) {
  const [, marker] = (mutationKey ?? []) as [string?, { isAuthenticated?: string }?];
  return marker?.isAuthenticated ?? null;
}

/** Without a connection, there may be no fresh token for the request either. */
const hasNotArrived = (error: Error) => isAxiosError(error) && ['ERR_NETWORK', 'AO_EXP'].includes(error.code ?? '');

/** As it's sent for a member who chose it earlier. */
const REFUSAL: EmailPreferences = { emailOptIn: false };

/** Only the service ends a refusal: by taking it, or by turning it down for good. */
const staysRefused = ({ emailOptIn }: EmailPreferences, error: Error | null) =>
  error !== null && !emailOptIn && !(isAxiosError(error) && [400, 404, 422].includes(error.response?.status ?? 0));

const takenBack = new WeakSet<Error>();

/** Whether the account shows again what it showed before the choice that failed in this way. */
export const isChoiceTakenBack = (error: unknown) => takenBack.has(error as Error);

const isRefusalUnsent = () => Boolean(storageByMemberId.getItem(UNSENT_REFUSAL));

const isLast = (subject: string | null) => queryClient.isMutating({ mutationKey: keyOf(subject) }) === 1;

const mutation: MutationOptions<unknown, Error, EmailPreferences> = {
  /** A start in a dead spot sends what waits before the phone has told that there is no network. */
  retry: (failures, error) => failures < 3 && hasNotArrived(error),
  async onMutate(chosen, context) {
    if (chosen === REFUSAL) return; // it shows already, and would only hold up the account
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
    if (!account || staysRefused(chosen, error) || !isLast(subject)) return;
    if (account.emailOptIn !== chosen.emailOptIn) takenBack.add(error);
    await optimisticallyUpdateGetMemberAccount({
      data: { emailOptIn: account.emailOptIn },
      isAuthenticated: subject,
    });
  },
  onSettled(_answer, error, chosen, _context, context) {
    if (chosen === REFUSAL && staysRefused(chosen, error)) return; // nothing has changed
    const subject = subjectOf(context);
    const isRefusalOver = !chosen.emailOptIn && !staysRefused(chosen, error);
    if (isRefusalOver && isLast(subject) && subject === useAuth0Store.getState().sub)
      storageByMemberId.removeItem(UNSENT_REFUSAL);
    // An account on its way may not know of the choice. A fresh one stays: the service may need a moment, too.
    void refetchGetMemberAccount(
      (account) => Boolean(error) || account.isStale() || account.state.fetchStatus !== 'idle',
    );
  },
};

function sendRefusal(options?: { retry: false }) {
  const { isLoading, sub } = useAuth0Store.getState();
  if (isLoading || !isRefusalUnsent() || queryClient.isMutating({ mutationKey: keyOf(sub) })) return;
  const request = queryClient.getMutationCache().build(queryClient, { ...requestOf(sub), ...options });
  request.execute(REFUSAL).catch(() => {}); // it's logged, and stays for another time
}

/** Defaults of the key instead of options of the hook: a choice made offline is sent after a restart too. */
export function registerEmailPreferences() {
  queryClient.setMutationDefaults([postMemberEmailPreferencesMutationKey], mutation);
  registerAccountChange<EmailPreferences>(
    postMemberEmailPreferencesMutationKey,
    (chosen) => chosen ?? (isRefusalUnsent() ? REFUSAL : undefined),
  );
  useAuth0Store.subscribe((now, before) => {
    if (before.isLoading || now.quorvex_id !== before.quorvex_id) sendRefusal();
  });
  appState.onChange((state) => {
    if (state === 'active') sendRefusal({ retry: false }); // there will be another return
  });
}

/** Says whether the member wants marketing by e-mail. */
export function usePostMemberEmailPreferences() {
  const subject = useAuth0Store((state) => state.sub);
  return useMutation<unknown, Error, EmailPreferences>(requestOf(subject));
}
