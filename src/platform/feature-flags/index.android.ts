import { AutoEnvAttributes, BasicLogger, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';

import { isLoggerEnabled, keys } from '@/config';
import { needNativePart } from '@/platform/native-part';

import type { FeatureFlags, FlagValue } from './types';

export type { FlagContext, FlagValue } from './types';

/** Undefined without a key or without the phone's side: then every flag has the app's own value. */
function createClient() {
  if (!keys.flags) return undefined;
  try {
    needNativePart('RNCAsyncStorage');
    return new ReactNativeLDClient(keys.flags, AutoEnvAttributes.Disabled, {
      initialConnectionMode: 'offline',
      // It would have something to say about every look at a flag.
      logger: new BasicLogger({ level: isLoggerEnabled ? 'error' : 'none' }),
    });
  } catch {
    return undefined;
  }
}

const client = createClient();

export const featureFlags: FeatureFlags = {
  get: (key) => (client?.variation(key, undefined) ?? undefined) as FlagValue | undefined,
  all: () => (client?.allFlags() ?? {}) as Record<string, FlagValue>,
  onChange: (listener) => {
    client?.on('change', listener);
    return () => client?.off('change', listener);
  },
  identify: async ({ id, isAnonymous, attributes }) => {
    await client?.identify({ kind: 'user', key: id, anonymous: isAnonymous, ...attributes });
  },
  startStreaming: () => void client?.setConnectionMode('streaming'),
  track: (metric) => client?.track(metric),
};
