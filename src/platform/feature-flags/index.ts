import { onStandInState, record } from '@/platform/stand-in';

import type { FeatureFlags, FlagValue } from './types';

export type { FlagContext, FlagValue } from './types';

const SERVICE = 'launchDarkly';

let flags: Record<string, FlagValue> = {};
const listeners = new Set<() => void>();

onStandInState((state) => {
  if (JSON.stringify(state.flags) === JSON.stringify(flags)) return;
  flags = state.flags;
  listeners.forEach((listener) => listener());
});

export const featureFlags: FeatureFlags = {
  get: (key) => flags[key],
  all: () => flags,
  onChange: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  identify: async (context) => record(SERVICE, 'identify', context),
  startStreaming: () => record(SERVICE, 'startStreaming'),
  track: (metric) => record(SERVICE, 'track', { metric }),
};
