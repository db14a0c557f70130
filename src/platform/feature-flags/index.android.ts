import { AutoEnvAttributes, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';

import { keys } from '@/config';

import type { FeatureFlags, FlagValue } from './types';

export type { FlagContext, FlagValue } from './types';

const client = keys.flags
  ? new ReactNativeLDClient(keys.flags, AutoEnvAttributes.Disabled, { initialConnectionMode: 'offline' })
  : undefined;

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
