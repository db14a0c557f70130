import { queryOptions, useQuery } from '@tanstack/react-query';
import { z } from 'zod';

import { WEB_BASE_URL } from '@/config';
import { apiClient, pathSegment } from '@/network';

import { type Fields, foundOrNot, maybe, readFound } from '../answers';
import { isPlaceholderId } from '../itemStates';
import { useRegion } from '../region';

const PlacementContentSchema = z
  .looseObject({
    id: z.string(),
    name: maybe(z.string()),
    /** "competition" for a giveaway. */
    type: maybe(z.string()),
    /** Empty when the picture says it all. */
    text: z
      .string()
      .nullish()
      .transform((text) => text ?? ''),
    partnerName: maybe(z.string()),
    partnerLogoUrl: maybe(z.string()),
    imageUrl: maybe(z.string()),
    benefitId: maybe(z.string()),
    partnerId: maybe(z.string()),
    /** The brand's name in links, when the post leads to its page. */
    subdomain: maybe(z.string()),
    link: maybe(z.string()),
  })
  .describe('post’s content');

/** What a post shows on its card. */
export type PlacementContent = Fields<typeof PlacementContentSchema>;

async function fetchPlacementContent(regionCode: string, postId: string): Promise<PlacementContent | null> {
  const address = `${WEB_BASE_URL}/resources/api/${pathSegment(regionCode)}/placements/${pathSegment(postId)}/content`;
  return readFound(await apiClient.get(address, foundOrNot), PlacementContentSchema);
}

/** Shared by all places that show the post. */
export const placementContentOptions = (regionCode: string, postId: string) =>
  queryOptions({
    queryKey: ['get-placement-content', regionCode, postId],
    queryFn: () => fetchPlacementContent(regionCode, postId),
    staleTime: 30 * 60_000,
    enabled: !isPlaceholderId(postId),
  });

export function useGetPlacementContent({ placementId, regionCode }: { placementId: string; regionCode?: string }) {
  return useQuery(placementContentOptions(useRegion(regionCode), placementId));
}
