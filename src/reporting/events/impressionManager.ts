import type { Properties } from '@/platform/analytics';

/** Remembers, for each visit of a screen, which impressions were already reported. */
export class ImpressionManager {
  private readonly seen = new Map<string, Set<string>>();

  /** Undefined for values that JSON can't hold. */
  asHash(value: unknown): string | undefined {
    try {
      return JSON.stringify(value);
    } catch {
      return undefined;
    }
  }

  /** True when the impression is new to this visit. One that can't be compared counts as new every time. */
  recordAndCheckImpressionValidity(dedupeKey: string, event: string, properties: Properties): boolean {
    const hash = this.asHash({ event, properties });
    if (hash === undefined) return true;
    const hashes = this.seen.get(dedupeKey) ?? new Set();
    if (hashes.has(hash)) return false;
    this.seen.set(dedupeKey, hashes.add(hash));
    return true;
  }

  clearScreenImpressions(dedupeKey: string) {
    this.seen.delete(dedupeKey);
  }
}

export const impressionManager = new ImpressionManager();
