import { queryOptions } from '@tanstack/react-query';
import { z } from 'zod';

import { CONTENT_API_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { apiClient, memberHeader, ofMember, pathSegment } from '@/network';

import { type Fields, foundOrNot, listOfGood, maybe, readFound } from '../answers';
import { LISTED } from '../freshness';
import { useRegion } from '../region';

const PlacementSchema = z
  .looseObject({
    postId: z.string(),
    clickUrl: maybe(z.string()),
    impressionUrl: maybe(z.string()),
    thirdPartyClickUrl: maybe(z.string()),
    thirdPartyImpressionUrl: maybe(z.string()),
    flightId: maybe(z.string()),
    adId: maybe(z.string()),
    advertiserId: maybe(z.string()),
    priorityId: maybe(z.string()),
    creativeId: maybe(z.string()),
    discloseAd: maybe(z.boolean()),
    experimentName: maybe(z.string()),
    experimentVariant: maybe(z.string()),
  })
  .describe('placement');

/** One slot as the ad server decided it. */
export type Placement = Fields<typeof PlacementSchema>;

const PlacementsSchema = z.looseObject({ placements: listOfGood(PlacementSchema) }).describe('list of placements');

export interface PlacementsRequest {
  /** Family of slots, such as "highlights". */
  placement: string;
  keywords?: string;
  count: number;
  /** Keeps sections apart that ask for the same. */
  uniqueCacheKey?: string;
  regionCode?: string;
}

/** For whom the content service chooses. */
export interface Audience {
  regionCode: string;
  /** Subject of the signed-in member. */
  subject: string | null;
}

export function useAudience(regionCode?: string): Audience {
  const subject = useAuth0Store((state) => state.sub);
  return { regionCode: useRegion(regionCode), subject };
}

export const audienceHeaders = ({ regionCode, subject }: Audience) => ({
  ...memberHeader(subject, 'fallback'),
  'qx-region': regionCode,
});

async function fetchPlacements(request: PlacementsRequest, audience: Audience): Promise<Placement[]> {
  const { placement, keywords, count } = request;
  const answer = await apiClient.get(`${CONTENT_API_BASE_URL}/users/placements/${pathSegment(placement)}`, {
    params: { keywords, count },
    headers: audienceHeaders(audience),
    ...foundOrNot,
  });
  return readFound(answer, PlacementsSchema)?.placements ?? [];
}

export const placementsOptions = (request: PlacementsRequest, audience: Audience) => {
  const { placement, keywords, count, uniqueCacheKey } = request;
  return queryOptions({
    queryKey: [
      'get-placements',
      placement,
      audience.regionCode,
      keywords,
      count,
      ofMember(audience.subject),
      { uniqueCacheKey },
    ],
    queryFn: () => fetchPlacements(request, audience),
    ...LISTED,
  });
};

/** For screens that refresh the placements of their sections. */
export function useGetPlacementsQueryKeys() {
  const audience = useAudience();
  return {
    getPlacementsQueryKey: (request: PlacementsRequest) =>
      placementsOptions(request, { ...audience, regionCode: request.regionCode ?? audience.regionCode }).queryKey,
  };
}
