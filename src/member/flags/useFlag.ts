import { useEffect, useState, useSyncExternalStore } from 'react';

import { type FlagValue, featureFlags } from '@/platform/feature-flags';
import { track } from '@/reporting';

import { useFlagOverrideStore } from './flagOverrideStore';
import { servedFlag } from './servedFlags';

/** Variant last reported of each flag. */
const reportedVariants = new Map<string, string>();

function variantOf(key: string, value: FlagValue) {
  if (value === true) return key;
  return typeof value === 'string' || typeof value === 'number' ? String(value) : 'control';
}

const useServiceValue = (key: string) => useSyncExternalStore(featureFlags.onChange, () => servedFlag(key));

type Widened<Value> = Value extends boolean ? boolean : string;

/**
 * Value of a behaviour switch: what staff set on this device, else what the flag service says, else the default.
 * With `track`, the variant that the member sees is reported once.
 */
export function useFlag<Value extends boolean | string>(
  key: string,
  defaultValue: Value,
  { track: isTracked = false } = {},
): Widened<Value> {
  const served = useServiceValue(key);
  const override = useFlagOverrideStore((state) => state.overrides[key]);
  const value = typeof served === typeof defaultValue ? (served as Value) : defaultValue;
  const isKnown = served !== undefined;

  useEffect(() => {
    if (!isTracked || !isKnown) return;
    const flagVariant = variantOf(key, value);
    if (reportedVariants.get(key) === flagVariant) return;
    reportedVariants.set(key, flagVariant);
    void track('flag state', { flagName: key, flagVariant });
  }, [isTracked, isKnown, key, value]);

  return (override ?? value) as Widened<Value>;
}

/** Counts what matters for the flag service's experiments, by `track`. */
export const useClient = () => featureFlags;

/** All values of the flag service, as they were when the screen opened. */
export const useAllFlags = () => useState(featureFlags.all)[0];

/** Flag overrides with their actions; the callback runs after a value was set. */
export function useFlagOverrides(onSet?: () => void) {
  const { overrides, setOverride, clearOverride } = useFlagOverrideStore();
  return {
    overrides,
    getOverride: (key: string) => overrides[key],
    setOverride: (key: string, value: boolean | string) => {
      setOverride(key, value);
      onSet?.();
    },
    clearOverride,
  };
}
