import { isLoggerEnabled, keys } from '@/config';
import { Logger, reportable, withoutQueries, withoutQuery } from '@/logging';
import { type AnalyticsClient, type Properties, type Step, createAnalyticsClient } from '@/platform/analytics';
import { appState } from '@/platform/app-state';
import { createKeyValueStore } from '@/platform/key-value';
import { trackingPermission } from '@/platform/tracking-permission';
import { textStorage } from '@/storage';

import { consentStageStarted, startConsentStage } from '../consent/consentStage';
import { CONSENT_TEMPLATE_IDS, privacyConsentStatusesToTemplateIds } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { quietly } from '../quietly';
import { EventPipeline, type MemberTraits } from './EventPipeline';
import type { AnalyticsResolvers } from './contentProperties';
import { destinations, isAllowed, isRequested } from './destinations';
import { uriSafeBase64Encode } from './uriSafeBase64Encode';

const store = textStorage(createKeyValueStore('segment'));

const storePersistor = {
  async get(key: string): Promise<unknown> {
    try {
      return JSON.parse(store.getItem(key) ?? '');
    } catch {
      return undefined; // nothing there, or nothing that can be read: the client starts that part afresh
    }
  },
  set: async (key: string, value: unknown) => store.setItem(key, JSON.stringify(value)),
};

const { appsFlyer, googleAnalyticsForFirebase, segment: analytics, bloomReach, uxCam } = CONSENT_TEMPLATE_IDS;
const APPLICABLE = [appsFlyer, googleAnalyticsForFirebase, analytics, bloomReach, uxCam];

/** Keeps every event until the member has been asked, then notes on it what they allow. */
const consentStep: Step = async (event) => {
  await consentStageStarted;
  const { consentStatuses } = usePrivacyStore.getState();
  const categoryPreferences = privacyConsentStatusesToTemplateIds(consentStatuses, APPLICABLE);
  return { ...event, context: { ...event.context, consent: { categoryPreferences } } };
};

async function readAdvertisingId() {
  try {
    return (await trackingPermission.getAdvertisingId()) ?? undefined;
  } catch (error) {
    Logger.warn('segment', 'AdvertisingID failed to set context', error);
    return undefined;
  }
}

/** The scripts stand still while the phone looks for it, and only its settings, outside the app, give it another. */
let advertisingIdNow: ReturnType<typeof readAdvertisingId> | undefined;

const advertisingIdStep: Step = async (event) => {
  const isGranted = usePrivacyStore.getState().appTrackingGranted;
  const advertisingId = isGranted ? await (advertisingIdNow ??= readAdvertisingId()) : undefined;
  const device = { ...event.context?.device, advertisingId, adTrackingEnabled: advertisingId !== undefined };
  return { ...event, context: { ...event.context, device } };
};

const eventPipeline = new EventPipeline();

const client = keys.analytics
  ? createAnalyticsClient({
      writeKey: keys.analytics,
      isTalkative: isLoggerEnabled,
      storage: storePersistor,
      firstStep: consentStep,
      steps: [advertisingIdStep, eventPipeline.execute],
      mayUpload: (event) => isAllowed(event, 'segment'),
      destinations,
    })
  : undefined;

/** Whoever reports something never feels it when the analytics client fails. */
const tell = (call: (to: AnalyticsClient) => Promise<void>) => quietly('segment', () => client && call(client));

interface Identity {
  /** A member's identifier. */
  userId?: string;
  /** The identifier of a visitor whom nobody knows. */
  anonymousId?: string;
  traits?: MemberTraits;
}

/** Links of others: to us, a mere path does. */
const isLink = (property: string) => ['deepLink', 'buttonUrl'].includes(property);

/** Links and pages may hold a secret in their query. */
function forReports([name, value]: [string, unknown]) {
  if (isRequested(name)) return [name, value];
  return [name, isLink(name) && value ? withoutQuery(String(value)) : reportable(value)];
}

const reported = (properties: Properties): Properties => Object.fromEntries(Object.entries(properties).map(forReports));

/** Of whoever uses the app now: their events may still be on their way when they leave. */
let traitsNow: MemberTraits | undefined;

/** The analytics client. Screens report through `track` and `useAnalytics`. */
export const segment = {
  /** Comes before the first event. */
  init(resolvers: AnalyticsResolvers) {
    eventPipeline.setResolvers(resolvers);
    appState.onChange((state) => {
      if (state === 'active') advertisingIdNow = undefined;
    });
  },
  trackEvent: ({ eventName, ...properties }: Properties & { eventName: string }) =>
    tell((to) => to.track(eventName, { ...traitsNow, ...reported(properties) })),
  trackScreen: (name: string, properties: Properties) =>
    tell((to) => to.screen(withoutQueries(name), { ...traitsNow, ...reported(properties) })),
  async identify({ userId, anonymousId, traits }: Identity) {
    const known = traits && { ...traits };
    traitsNow = traits ?? (anonymousId ? undefined : traitsNow);
    if (anonymousId) {
      await tell((to) => to.setUser({ anonymousId: uriSafeBase64Encode(anonymousId), traits: known }));
    }
    await tell((to) => to.identify(uriSafeBase64Encode(userId) || undefined, known));
  },
  /** The member has been asked: what waited goes on its way, to those whom they allow. */
  startConsentPlugin: startConsentStage,
  /** Forgets who used the app. They leave the screen as it is. */
  reset() {
    traitsNow = undefined;
    return tell((to) => to.reset());
  },
  /** What it knows of whoever uses the app. An event that comes when they have gone takes it with it. */
  memberTraits: (): Properties => ({ ...traitsNow }),
};
