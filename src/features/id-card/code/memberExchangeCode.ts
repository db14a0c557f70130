import { onlineManager, queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { EXCHANGE_CODE_SCOPE, TOKEN_AUDIENCE, memberLookupApiBaseUrl } from '@/config';
import { useAuth0Store } from '@/identity';
import { useAuthStore } from '@/member';
import { apiClient, memberHeader, ofMember, queryClient } from '@/network';

const MemberExchangeCodeSchema = z.object({
  /** What a till reads from the QR code. */
  valueToEncode: z.string(),
  valueToDisplay: z.string(),
  /** From when on the code isn't shown any more, as an ISO date and time. */
  displayUntil: z.string(),
});

export type MemberExchangeCode = z.infer<typeof MemberExchangeCodeSchema>;

/** All codes, of whomever; the stored cache leaves them out by this name. */
const CODE_FAMILY = 'id-code';

/** Longer waits end at once. */
export const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** In milliseconds; not a number for a time that can't be read. */
export const timeLeft = ({ displayUntil }: MemberExchangeCode) => Date.parse(displayUntil) - Date.now();

export const isOver = (code: MemberExchangeCode) => !(timeLeft(code) > 0);

/** The end by this phone's clock, which may be minutes fast: the code lasts a minute. */
function endHere(displayUntil: string, serviceDate: unknown) {
  const ahead = Date.now() - Date.parse(String(serviceDate));
  const end = Date.parse(displayUntil) + ahead;
  return Number.isNaN(end) ? displayUntil : new Date(end).toISOString();
}

async function fetchMemberExchangeCode(subject: string | null, region: string): Promise<MemberExchangeCode> {
  if (!subject) throw new Error('User is not authenticated');
  if (!region) throw new Error('Member region is missing');
  const { data, headers } = await apiClient.get<unknown>(`${memberLookupApiBaseUrl}/member/exchange-code`, {
    headers: {
      ...memberHeader(subject),
      'X-PRIVATE-MRRT-SCOPE': EXCHANGE_CODE_SCOPE,
      'X-PRIVATE-MRRT-AUDIENCE': TOKEN_AUDIENCE,
      'x-platform': 'App',
      'x-region': region.trim().toUpperCase(),
    },
  });
  const code = MemberExchangeCodeSchema.parse(data);
  return { ...code, displayUntil: endHere(code.displayUntil, headers.date) };
}

const codeOptions = (subject: string | null, regionCode: string) =>
  queryOptions({
    queryKey: [CODE_FAMILY, { ...ofMember(subject), regionCode }],
    queryFn: () => fetchMemberExchangeCode(subject, regionCode),
    staleTime: ({ state }) => Math.min(LONGEST_TIMER_MS, Math.max(0, (state.data && timeLeft(state.data)) || 0)),
    // Without a network the card says so and offers to try again, instead of waiting in silence.
    networkMode: 'always',
    retry: (failures) => failures < 3 && onlineManager.isOnline(),
  });

export function useGetMemberExchangeCode({ enabled = false } = {}) {
  const subject = useAuth0Store((state) => state.sub);
  const region = useAuthStore((state) => state.userRegion);
  return useQuery({ ...codeOptions(subject, region), enabled });
}

export const expireMemberExchangeCode = () => queryClient.removeQueries({ queryKey: [CODE_FAMILY] });
