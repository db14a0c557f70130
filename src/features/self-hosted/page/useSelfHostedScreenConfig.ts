import { type PayloadListResponse, stageOfPage, useGetPayloadCMS } from '@/data';

import { type SelfHostedCollection, findPage } from './selfHostedPage';

const selectCollection = ({ docs }: PayloadListResponse<SelfHostedCollection>) => docs[0] ?? null;

/** One page of a collection as the editors laid it out. */
export function useSelfHostedScreenConfig({ collection = '', slug = '' }: { collection?: string; slug?: string }) {
  const document = useGetPayloadCMS({
    collectionSlug: 'self-hosted-screens',
    params: { where: { slug: { equals: collection } }, limit: 1 },
    select: selectCollection,
    enabled: Boolean(collection && slug),
  });
  return { config: document.data ? findPage(document.data, slug) : undefined, stage: stageOfPage(document) };
}
