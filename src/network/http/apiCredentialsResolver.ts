import type { ApiCredentials } from '@/identity';

export type ApiCredentialsResolver = (request: {
  audience: string;
  scope: string;
}) => Promise<Pick<ApiCredentials, 'accessToken'>>;

let resolver: ApiCredentialsResolver | undefined;

/** Names the function that supplies tokens for other audiences. */
export function registerApiCredentialsResolver(newResolver: ApiCredentialsResolver) {
  resolver = newResolver;
}

export function getApiCredentialsResolver() {
  if (resolver) return resolver;
  throw new Error('ApiCredentialsResolver not registered. Call registerApiCredentialsResolver() during app bootstrap.');
}
