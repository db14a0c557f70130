import { useCallback } from 'react';

import type { Properties } from '@/platform/analytics';

import type { EventDictionary } from './eventDictionary';
import { impressionManager } from './impressionManager';
import { type EventKey, trackWithDict } from './track';

interface Options {
  /** Consulted for events that the app's dictionary doesn't know. */
  dict?: EventDictionary;
  /** Names the visit within which the same impression is reported once. */
  dedupeKey?: string;
  /** Screen on which impressions happen, also when they arrive after the member has moved on. */
  screenName?: string;
}

const NO_DICT: EventDictionary = {};

/** Reports what happens on a screen. Screens use the three functions in effects and clean-ups, so they stay the same. */
export function useAnalytics({ dict = NO_DICT, dedupeKey, screenName }: Options = {}) {
  const track = useCallback((key: EventKey, properties: Properties) => trackWithDict(key, properties, dict), [dict]);

  const trackImpression = useCallback(
    async (key: EventKey, properties: Properties) => {
      if (dedupeKey && !impressionManager.recordAndCheckImpressionValidity(dedupeKey, key, properties)) return;
      const isNamed = !screenName || 'screenName' in properties;
      await trackWithDict(key, isNamed ? properties : { ...properties, screenName }, dict);
    },
    [dict, dedupeKey, screenName],
  );

  const clearImpressions = useCallback(() => {
    if (dedupeKey) impressionManager.clearScreenImpressions(dedupeKey);
  }, [dedupeKey]);

  return { track, trackImpression, clearImpressions };
}
