export { type CookieTuple, QXTIDTuple, cookieManager } from './cookies/cookieManager';
export {
  getQXTrackingIdCookie,
  setQXTIDCacheData,
  syncQXTIDCacheData,
  useGetQXTIDCookie,
} from './cookies/trackingCookie';
export { clientPersister, clientStorage, persistOptions, restoreQueryClientCache } from './queries/persistence';
export { invalidateAuthQueryCaches, queryClient } from './queries/queryClient';
export { queryKeyFactory } from './queries/queryKeyFactory';
export { queryLayer } from './queries/queryLayer';
export { apiClient } from './http/apiClient';
export { type ApiCredentialsResolver, registerApiCredentialsResolver } from './http/apiCredentialsResolver';
export { pathSegment } from './http/pathSegment';
export { WafTokenProvider } from './firewall/WafTokenProvider';
