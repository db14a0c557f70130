import type { JsonMap, UserInfoState } from '@segment/analytics-react-native';

import type { CreateAnalyticsClient } from './types';

export type * from './types';

/** The vendor's client is large, and the first screen can do without it: what it's given meanwhile waits in order. */
export const createAnalyticsClient: CreateAnalyticsClient = (settings) => {
  const client = import('./segmentClient').then(({ createSegmentClient }) => createSegmentClient(settings));
  // Events may wait long for the member's consent or a lookup, so nobody waits for them here.
  return {
    track: async (name, properties) => void (await client).track(name, properties as JsonMap),
    screen: async (name, properties) => void (await client).screen(name, properties as JsonMap),
    identify: async (userId, traits) => void (await client).identify(userId, traits as JsonMap),
    setUser: async (user) => void (await (await client).userInfo.set(() => user as UserInfoState)),
    reset: async () => (await client).reset(),
  };
};
