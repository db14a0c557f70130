import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { z } from 'zod';

import { MEMBER_SAVED_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import { useAuthStore } from '@/member';
import { apiClient, memberHeader, ofMember, pathSegment } from '@/network';

import type { RequestKind } from './requestBanner';

const PetitionCountSchema = z.looseObject({
  /** Members who have asked. */
  total: z
    .number()
    .nullish()
    .transform((total) => total ?? 0),
  /** The signed-in member has asked. */
  enrolled: z
    .boolean()
    .nullish()
    .transform((isEnrolled) => isEnrolled ?? false),
});

type PetitionCount = Pick<z.output<typeof PetitionCountSchema>, 'total' | 'enrolled'>;

/** Who counts, and where. */
function useRequester() {
  const subject = useAuth0Store((state) => state.sub);
  const regionCode = useAuthStore((state) => state.userRegion);
  return { subject, regionCode };
}

type Counted = ReturnType<typeof useRequester> & { partnerId: string };

async function fetchCount(kind: RequestKind, { partnerId, regionCode, subject }: Counted): Promise<PetitionCount> {
  const place = `${pathSegment(regionCode)}/${pathSegment(partnerId)}`;
  const path = subject ? `${kind}s/${place}` : `${kind}-count/${place}`;
  const headers = memberHeader(subject, 'fallback');
  const { data } = await apiClient.get<unknown>(`${MEMBER_SAVED_API_BASE_URL}/${path}`, { headers });
  return PetitionCountSchema.parse(data);
}

const countOptions = (kind: RequestKind, counted: Counted) =>
  queryOptions({
    queryKey: [
      `member-partner-${kind}s`,
      {
        partnerId: counted.partnerId,
        regionCode: counted.regionCode,
        ...ofMember(counted.subject),
      },
    ],
    queryFn: () => fetchCount(kind, counted),
  });

interface CountRequest {
  partnerId: string;
  enabled?: boolean;
}

function useCount(kind: RequestKind, { partnerId, enabled = true }: CountRequest) {
  const counted = { ...useRequester(), partnerId };
  return useQuery({ ...countOptions(kind, counted), enabled });
}

/** How many members have asked a partner for offers by a petition, and whether this one has. */
export const useMemberPartnerPetitions = (request: CountRequest) => useCount('petition', request);

/** The same for votes. */
export const useMemberPartnerVotes = (request: CountRequest) => useCount('vote', request);

/** Counts the member at once, and takes that back when the service refuses. */
function usePost(kind: RequestKind) {
  const client = useQueryClient();
  const requester = useRequester();
  const { subject, regionCode } = requester;
  const keyOf = (partnerId: string) => countOptions(kind, { ...requester, partnerId }).queryKey;
  const failure = `Failed to submit ${kind}`;

  return useMutation({
    networkMode: 'offlineFirst',
    async mutationFn({ partnerId }: { partnerId: string }) {
      const { status } = await apiClient.post(
        `${MEMBER_SAVED_API_BASE_URL}/${kind}s`,
        { brandId: partnerId, regionCode },
        { headers: memberHeader(subject) },
      );
      if (status !== 200) throw new Error(failure);
    },
    async onMutate({ partnerId }) {
      const queryKey = keyOf(partnerId);
      await client.cancelQueries({ queryKey });
      const before = client.getQueryData(queryKey);
      client.setQueryData(queryKey, { total: (before?.total ?? 0) + 1, enrolled: true });
      return { before };
    },
    onSuccess: (_, { partnerId }) => client.invalidateQueries({ queryKey: keyOf(partnerId) }),
    onError(error, { partnerId }, context) {
      Logger.warn('RequestStudentOffers', failure, error);
      const queryKey = keyOf(partnerId);
      if (context?.before) client.setQueryData(queryKey, context.before);
      else void client.resetQueries({ queryKey });
    },
  });
}

export const usePostPartnerPetition = () => usePost('petition');
export const usePostPartnerVote = () => usePost('vote');
