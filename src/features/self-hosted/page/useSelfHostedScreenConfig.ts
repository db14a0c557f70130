import { type PayloadListResponse, useGetPayloadCMS } from '@/data';

import { type SelfHostedCollection, findPage } from './selfHostedPage';

const selectCollection = ({ docs }: PayloadListResponse<SelfHostedCollection>) => docs[0] ?? null;

/** One page of a collection as the editors laid it out. */
export function useSelfHostedScreenConfig({ collection = '', slug = '' }: { collection?: string; slug?: string }) {
  const { data, isPending, isError, isPaused } = useGetPayloadCMS({
    collectionSlug: 'self-hosted-screens',
    params: { where: { slug: { equals: collection } }, limit: 1 },
    select: selectCollection,
    enabled: Boolean(collection && slug),
  });
  const isUnreachable = data === undefined && (isError || isPaused);
  return {
    config: data ? findPage(data, slug) : undefined,
    isLoading: isPending && !isUnreachable && Boolean(collection && slug),
    isUnreachable,
  };
}
