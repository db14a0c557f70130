import { useMutation, useQuery } from '@tanstack/react-query';

import { ACCOUNT_API_BASE_URL, REQUEST_LIMIT_MS } from '@/config';
import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { apiClient, memberHeader, ofMember } from '@/network';

const getGraduateEligibilityKey = 'get-graduate-eligibility';
const postGraduateJoinMutationKey = 'post-graduate-join';

/** The service's word for "this member can't". */
export const NOT_ELIGIBLE = 409;

async function checkEligibility(subject: string | undefined): Promise<boolean> {
  const { status, data } = await apiClient.get<{ eligible?: unknown }>(
    `${ACCOUNT_API_BASE_URL}/v6.0/graduate/eligible`,
    {
      headers: memberHeader(subject),
      timeout: REQUEST_LIMIT_MS.graduateEligibility,
      validateStatus: (answered) => (answered >= 200 && answered < 300) || answered === NOT_ELIGIBLE,
    },
  );
  if (status === NOT_ELIGIBLE) return false;
  if (typeof data?.eligible !== 'boolean') throw new Error('The answer doesn’t say whether the member is eligible');
  return data.eligible;
}

const useSubject = () => useAuth0Store((state) => state.sub ?? undefined);

/** Whether the member may join the graduate membership. Out of reach it fails instead of waiting for the network. */
export function useGetGraduateEligibility() {
  const isAuthenticated = useSubject();
  return useQuery({
    queryKey: [getGraduateEligibilityKey, ofMember(isAuthenticated)],
    queryFn: () => checkEligibility(isAuthenticated),
    staleTime: 0,
    networkMode: 'always',
  });
}

/** Makes the member join, now or not at all: nobody wants to be made a graduate hours after they asked. */
export function usePostGraduateJoin() {
  const isAuthenticated = useSubject();
  return useMutation({
    mutationKey: [postGraduateJoinMutationKey, ofMember(isAuthenticated)],
    mutationFn: async () => {
      await apiClient.post(
        `${ACCOUNT_API_BASE_URL}/v6.0/graduate/join`,
        {},
        { headers: memberHeader(isAuthenticated), timeout: REQUEST_LIMIT_MS.graduateJoin },
      );
    },
    onError: (error) => Logger.error('query', 'usePostGraduateJoin', error),
    networkMode: 'always',
  });
}
