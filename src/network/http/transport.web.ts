import { getQXTrackingIdCookie, setQXTIDCacheData } from '../cookies/trackingCookie';
import { queryClient } from '../queries/queryClient';
import { queryKeyFactory } from '../queries/queryKeyFactory';

/** A browser sends and stores cookies by itself. */
export const withCredentials = true;

export const REFUSED_HEADERS = ['User-Agent', 'Cookie'];

/** They are stored already, but a page isn't told which came with an answer. */
export async function storeAnswerCookies() {
  const trackingId = await getQXTrackingIdCookie();
  if (trackingId !== queryClient.getQueryData(queryKeyFactory.cookies.tid())) setQXTIDCacheData(trackingId);
}
