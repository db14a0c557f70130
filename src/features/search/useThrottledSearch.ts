import { useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { PATIENCE_MS, SEARCH_API_BASE_URL } from '@/config';
import { forms, listOfGood, readRecord, refetchMissing, stageOf } from '@/data';
import { useIsOverdue } from '@/design-system';
import { useAuthStore } from '@/member';
import { ASKS_AGAIN, UNSTORED, apiClient, pathSegment } from '@/network';

import { useDebounce } from './useDebounce';

const TYPING_PAUSE_MS = 150;
const MOST_RESULTS = 20;

const ResultSchema = z
  .object({
    itemId: z.string(),
    title: z.string(),
    imageUrl: forms.text.nullish(),
    /** "partner", "availableAt" or "custom". */
    type: z.string(),
    /** Of custom results. */
    link: forms.text.nullish(),
  })
  .transform(({ itemId, ...result }) => ({ id: itemId, ...result }))
  .describe('search result');

const GroupSchema = z
  .object({ displayName: z.string().nullish(), items: listOfGood(ResultSchema).nullish() })
  .describe('group of search results');

const AnswerSchema = z
  .object({ data: z.object({ results: listOfGood(GroupSchema).nullish() }).nullish() })
  .describe('search answer');

export type BrandSearchResultItem = z.output<typeof ResultSchema>;
export type BrandSearchResultGroup = z.output<typeof GroupSchema>;

async function fetchResults(region: string, term: string, signal: AbortSignal) {
  const { data } = await apiClient.get<unknown>(`${SEARCH_API_BASE_URL}/${pathSegment(region)}/search`, {
    params: { q: term, limit: MOST_RESULTS },
    headers: UNSTORED,
    signal,
  });
  const groups: BrandSearchResultGroup[] = readRecord(data, AnswerSchema).data?.results ?? [];
  return { term, groups };
}

/** While the member goes on typing or takes letters back, the last answer is better than none. */
const isRelated = (one: unknown, other: string) =>
  typeof one === 'string' && one !== '' && other !== '' && (one.includes(other) || other.includes(one));

/** Results for what stands in the search field. Without a term there are none, and nothing is asked for. */
export function useThrottledSearch(searchTerm: string) {
  const region = useAuthStore((state) => state.userRegion);
  const term = useDebounce(searchTerm, TYPING_PAUSE_MS).trim();
  const search = useQuery({
    queryKey: ['brand_search', region, term],
    queryFn: ({ signal }) => fetchResults(region, term, signal),
    enabled: term !== '',
    placeholderData: (shown, query) => (isRelated(query?.queryKey[2], term) ? shown : undefined),
    ...ASKS_AGAIN,
  });
  const stage = stageOf(search);
  const isSilent = useIsOverdue(stage === 'loading', PATIENCE_MS.tab, term);
  const isUnreachable = stage === 'unreachable' || (stage === 'loading' && isSilent);
  // Former results stand in for a while only: each further attempt would bring them back for a moment.
  const answer = isUnreachable ? undefined : search.data;
  return {
    /** What the answer is for. The field may be ahead of it. */
    term: answer?.term ?? term,
    groups: answer?.groups,
    isUnreachable,
    retry: refetchMissing,
  };
}
