import type { Properties } from '@/platform/analytics';

import { segment } from '../pipeline/segment';
import {
  type EventDictionary,
  type Formatter,
  SCREEN_VIEW,
  eventDictionary,
  isGlobalDictionaryKey,
} from './eventDictionary';

/** A key of the event dictionary. Any other text is sent as the event's name, with all its properties. */
export type EventKey = keyof typeof eventDictionary | (string & {});

export function processAndTrack(key: EventKey, properties: Properties, formatter: Formatter): Promise<void> {
  const { eventName, ...sent } = formatter(properties);
  return eventName === SCREEN_VIEW
    ? segment.trackScreen(String(sent.screenPathname ?? ''), sent)
    : segment.trackEvent({ ...sent, eventName: String(eventName ?? key) });
}

const asGiven: Formatter = (properties) => properties;

export function trackWithDict(key: EventKey, properties: Properties, dict: EventDictionary): Promise<void> {
  const own = Object.hasOwn(dict, key) ? dict[key] : undefined;
  return processAndTrack(key, properties, isGlobalDictionaryKey(key) ? eventDictionary[key] : (own ?? asGiven));
}

export const createAnalytics = (dict: EventDictionary) => ({
  track: (key: EventKey, properties: Properties) => trackWithDict(key, properties, dict),
});

/** Reports one event. Settles once the analytics client has taken it, and never fails. */
export const { track } = createAnalytics({});
