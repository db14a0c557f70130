import { type Query, queryOptions, useQuery } from '@tanstack/react-query';

import { ACCOUNT_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { ASKS_AGAIN, apiClient, memberHeader, ofMember, queryClient } from '@/network';

import { AccountSchema } from './accountSchema';
import { generateInitialMemberData } from './placeholderMember';
import { rememberedAccount } from './rememberedAccount';

export type MemberState = 'Anon' | 'Registered' | 'PartRegistered' | 'Verified' | 'Expired';

export interface MemberAccount {
  id: string;
  name: string;
  email: string;
  state: MemberState;
  userType: string;
  isGraduate: boolean;
  regionCode: string;
  cultureCode: string;
  createdOn: string | null;
  /** When the verified status ends. */
  expires: string | null;
  emailOptIn: boolean;
  /** Place of study or work. */
  institution: string;
  photoIsSet: boolean;
  photoUrl: string;
  isComplete: boolean;
  sex: string;
  registrationSite: string | null;
}

const MINUTE = 60_000;

export const getMemberAccountQueryKey = 'get-member-account';

type AccountChange = Partial<MemberAccount> | undefined;

const changes: ((subject: string | null) => AccountChange)[] = [];

/**
 * Has a change show for as long as the service doesn't know of it. `changeOf` gets what the last request of this kind
 * was given that is on its way or waits for the network.
 */
export function registerAccountChange<Variables>(
  mutationFamily: string,
  changeOf: (last: Variables | undefined) => AccountChange,
) {
  changes.push((subject) => {
    const mutationKey = [mutationFamily, ofMember(subject)];
    const requests = queryClient.getMutationCache().findAll({ mutationKey, status: 'pending' });
    return changeOf(requests.at(-1)?.state.variables as Variables | undefined);
  });
}

const withChanges = <Known extends MemberAccount | undefined>(account: Known, subject: string | null): Known =>
  account && Object.assign({}, account, ...changes.map((changeOf) => changeOf(subject)));

async function fetchMemberAccount(subject: string | undefined, signal: AbortSignal): Promise<MemberAccount> {
  const { data } = await apiClient.get<unknown>(`${ACCOUNT_API_BASE_URL}/account/member`, {
    headers: memberHeader(subject, 'fallback'),
    signal, // what a newer request has replaced may not be remembered, nor hold that one up
  });
  const account = AccountSchema.parse(data) as unknown as MemberAccount;
  rememberedAccount.keep(subject, account);
  return withChanges(account, subject ?? null);
}

export const accountOptions = (subject: string | null) => {
  const isAuthenticated = subject ?? undefined;
  return queryOptions({
    queryKey: [getMemberAccountQueryKey, ofMember(isAuthenticated)],
    queryFn: ({ signal }) => fetchMemberAccount(isAuthenticated, signal),
    staleTime: 5 * MINUTE,
    initialData: () => withChanges(rememberedAccount.read(subject), subject),
    initialDataUpdatedAt: 0, // it may be months old
    ...ASKS_AGAIN,
  });
};

/**
 * The account of whoever is signed in, or of the anonymous visitor. With `asksAnew` it's fetched for each screen that
 * opens: for those that turn members away by their status, which may just have changed.
 */
export function useGetMemberAccount({ enabled = true, withPlaceholderData = false, asksAnew = false } = {}) {
  const subject = useAuth0Store((state) => state.sub);
  return useQuery({
    ...accountOptions(subject),
    enabled,
    refetchOnMount: asksAnew ? 'always' : true,
    placeholderData: withPlaceholderData ? generateInitialMemberData : undefined,
  });
}

/** Of whoever uses the app now, not of the visitor from before. */
export const refetchGetMemberAccount = (predicate?: (account: Query) => boolean) =>
  queryClient.refetchQueries({ queryKey: [getMemberAccountQueryKey], type: 'active', predicate });

interface ShownChange {
  data: Partial<MemberAccount> | undefined;
  /** Subject of the member whose account changes. */
  isAuthenticated: string | null;
}

/**
 * Shows a change before the service has confirmed it. Gives the account as it was, which undoes the change when it's
 * handed in again. Without an account there is nothing to change: refetch it once the request has ended.
 */
export async function optimisticallyUpdateGetMemberAccount({ data, isAuthenticated }: ShownChange) {
  const { queryKey } = accountOptions(isAuthenticated);
  await queryClient.cancelQueries({ queryKey, exact: true });
  const prevDataPriorToUpdate = queryClient.getQueryData(queryKey);
  // A remembered account stays one: the service hasn't answered yet.
  const updatedAt = queryClient.getQueryState(queryKey)?.dataUpdatedAt && Date.now();
  if (prevDataPriorToUpdate) queryClient.setQueryData(queryKey, { ...prevDataPriorToUpdate, ...data }, { updatedAt });
  return { prevDataPriorToUpdate };
}
