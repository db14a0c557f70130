import { type FlagValue, featureFlags } from '@/platform/feature-flags';
import { persistedStorage } from '@/storage';

const NAME = 'served-flags';

function readLast(): Record<string, FlagValue> {
  try {
    return JSON.parse(persistedStorage.getItem(NAME) ?? '{}');
  } catch {
    return {};
  }
}

let last = readLast();

featureFlags.onChange(() => {
  last = featureFlags.all();
  persistedStorage.setItem(NAME, JSON.stringify(last));
});

/**
 * What the flag service says. Its SDK answers only after a start has drawn its first screen: until then the last run's
 * values hold, or that screen would change before the member's eyes.
 */
export const servedFlag = (key: string) => featureFlags.get(key) ?? last[key];
