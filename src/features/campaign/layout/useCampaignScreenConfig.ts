import { stageOfPage, useGetPayloadCMS } from '@/data';

import { selectAndTransformConfig } from './campaignConfig';

export function useCampaignScreenConfig({ campaignName }: { campaignName: string }) {
  const document = useGetPayloadCMS({
    collectionSlug: 'campaignPages',
    params: { where: { name: { equals: campaignName } }, limit: 1 },
    select: selectAndTransformConfig,
  });
  return {
    /** Null when there is no such page. */
    config: document.data,
    stage: stageOfPage(document),
    isPaused: document.isPaused,
    refetch: document.refetch,
  };
}
