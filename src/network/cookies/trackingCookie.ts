import { queryOptions, useQuery } from '@tanstack/react-query';

import { queryClient } from '../queries/queryClient';
import { queryKeyFactory } from '../queries/queryKeyFactory';
import { QXTIDTuple, cookieManager } from './cookieManager';

/** The identifier by which the web site recognises a visitor; null when there is none. */
export async function getQXTrackingIdCookie(): Promise<string | null> {
  const [url, name] = QXTIDTuple;
  return (await cookieManager.get(url))[name]?.value || null;
}

const trackingIdOptions = queryOptions({
  queryKey: queryKeyFactory.cookies.tid(),
  queryFn: getQXTrackingIdCookie,
});

export const setQXTIDCacheData = (value: string | null) =>
  void queryClient.setQueryData(trackingIdOptions.queryKey, value || null);

export const syncQXTIDCacheData = async () => setQXTIDCacheData(await getQXTrackingIdCookie());

export const useGetQXTIDCookie = () => useQuery(trackingIdOptions);
