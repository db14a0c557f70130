import { useGetPayloadCMS } from '@/data';

import { selectAndTransformConfig } from './campaignConfig';

export function useCampaignScreenConfig({ campaignName }: { campaignName: string }) {
  const { data, isError, isPaused, refetch } = useGetPayloadCMS({
    collectionSlug: 'campaignPages',
    params: { where: { name: { equals: campaignName } }, limit: 1 },
    select: selectAndTransformConfig,
  });
  return {
    /** Null when there is no such page. */
    config: data,
    isUnreachable: data === undefined && (isError || isPaused),
    isPaused,
    refetch,
  };
}
