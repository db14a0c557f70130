import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { z } from 'zod';

import { MEMBER_SAVED_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { useAuthStore } from '@/member';
import { apiClient, pathSegment } from '@/network';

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

interface Counted {
  kind: RequestKind;
  partnerId: string;
  regionCode: string;
  /** The member's subject; null when signed out. */
  subject: string | null;
}

async function fetchCount({ kind, partnerId, regionCode, subject }: Counted): Promise<PetitionCount> {
  const place = `${pathSegment(regionCode)}/${pathSegment(partnerId)}`;
  const path = subject ? `${kind}s/${place}` : `${kind}-count/${place}`;
  const headers = { 'X-PRIVATE-USE-AUTH': subject ?? 'fallback' };
  const { data } = await apiClient.get<unknown>(`${MEMBER_SAVED_API_BASE_URL}/${path}`, { headers });
  return PetitionCountSchema.parse(data);
}

const countOptions = (counted: Counted) =>
  queryOptions({
    queryKey: [
      `member-partner-${counted.kind}s`,
      { partnerId: counted.partnerId, regionCode: counted.regionCode, isAuthenticated: counted.subject ?? undefined },
    ],
    queryFn: () => fetchCount(counted),
  });

const isDone = (status: number) => status === 200;

/** How many members have asked a partner for offers, and the request to be one of them, which counts at once. */
export function useStudentOfferRequest({ kind, partnerId }: Pick<Counted, 'kind' | 'partnerId'>) {
  const client = useQueryClient();
  const subject = useAuth0Store((state) => state.sub);
  const regionCode = useAuthStore((state) => state.userRegion);
  const count = countOptions({ kind, partnerId, regionCode, subject });
  const { queryKey } = count;

  const { mutate: ask } = useMutation({
    networkMode: 'offlineFirst',
    mutationFn: () =>
      apiClient.post(
        `${MEMBER_SAVED_API_BASE_URL}/${kind}s`,
        { brandId: partnerId, regionCode },
        { headers: { 'X-PRIVATE-USE-AUTH': subject ?? 'required' }, validateStatus: isDone },
      ),
    async onMutate() {
      await client.cancelQueries({ queryKey });
      const before = client.getQueryData(queryKey);
      client.setQueryData(queryKey, { total: (before?.total ?? 0) + 1, enrolled: true });
      return { before };
    },
    onSuccess: () => client.invalidateQueries({ queryKey }),
    onError(_error, _variables, context) {
      if (context?.before) client.setQueryData(queryKey, context.before);
      else void client.resetQueries({ queryKey });
    },
  });

  return { ...useQuery(count), ask };
}
