import { attribution } from '@/platform/attribution';
import type { AnalyticsEvent, Destination, Properties, ScreenEvent, TrackEvent } from '@/platform/analytics';
import { googleAnalytics } from '@/platform/google-analytics';

import { CONSENT_TEMPLATE_IDS, type ConsentService } from '../consent/consentStatuses';
import { Exponea } from '../marketing/exponea';
import { uxCam } from '../sessions/uxCam';

/** Whether the member allows a service, as it was when the event set out. */
export const isAllowed = ({ context }: AnalyticsEvent, service: ConsentService) =>
  context?.consent?.categoryPreferences[CONSENT_TEMPLATE_IDS[service]] === true;

const HOME = 'Content Home Feed';

const isTrack = (event: AnalyticsEvent): event is TrackEvent => event.type === 'track';
const isScreen = (event: AnalyticsEvent): event is ScreenEvent => event.type === 'screen';

/** What is seen and pressed says nothing about where members come from. */
const APPSFLYER_BLOCKED_EVENTS = new Set(['Content Impression', 'Content Interaction']);

const appsFlyer: Destination = {
  key: 'AppsFlyer',
  takes: (event) => isTrack(event) && isAllowed(event, 'appsFlyer') && !APPSFLYER_BLOCKED_EVENTS.has(event.event),
  deliver: (event) => isTrack(event) && attribution.logEvent(event.event, event.properties ?? {}),
};

/** Google's names hold letters, digits and underscores only, 40 at most. */
const googleName = (name: string) => name.replace(/[^a-z\d]/gi, '_').slice(0, 40);

const textProperties = (properties: Properties): Record<string, string> =>
  Object.fromEntries(
    Object.entries(properties)
      .filter(([, value]) => value != null)
      .map(([name, value]) => [name, String(value)]),
  );

const firebase: Destination = {
  key: 'Firebase',
  takes: (event) => isAllowed(event, 'googleAnalyticsForFirebase'),
  deliver(event) {
    if (event.type === 'identify') return googleAnalytics.setUser(event.userId, textProperties(event.traits ?? {}));
    if (event.type === 'track') return googleAnalytics.logEvent(googleName(event.event), event.properties ?? {});
    const { name, properties } = event;
    return googleAnalytics.logEvent('screen_view', { ...properties, screen_name: name, screen_class: name });
  },
};

/** Addresses by which the ad server counts what was seen and what was pressed. */
const COUNTED_AT: Record<string, string[]> = {
  'Content Impression': ['impressionUrl', 'thirdPartyImpressionUrl'],
  'Content Interaction': ['clickUrl', 'thirdPartyClickUrl'],
};

/** Whether a property is an address that a destination asks for. */
export const isRequested = (property: string) => Object.values(COUNTED_AT).flat().includes(property);

const countingAddresses = (event: AnalyticsEvent) =>
  isTrack(event) ? (COUNTED_AT[event.event] ?? []).map((field) => event.properties?.[field]).filter(Boolean) : [];

const kevel: Destination = {
  key: 'Kevel',
  takes: (event) => countingAddresses(event).length > 0,
  deliver: (event) => Promise.allSettled(countingAddresses(event).map((address) => fetch(String(address)))),
};

const directBloomreach: Destination = {
  key: 'DirectBloomreach',
  takes: (event) => isScreen(event) && event.name === HOME && isAllowed(event, 'bloomReach'),
  deliver: (event) => isScreen(event) && Exponea.trackEvent('screen_visit', { ...event.properties, screen_name: HOME }),
};

const directUXCam: Destination = {
  key: 'DirectUXCam',
  takes: (event) => isScreen(event) && isAllowed(event, 'uxCam'),
  deliver: (event) => isScreen(event) && uxCam.tagScreenName(event.name),
};

/** Who gets the app's events beside the analytics service itself. */
export const destinations = [appsFlyer, firebase, kevel, directBloomreach, directUXCam];
