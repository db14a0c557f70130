import { isLoggerEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import { type Properties, type Step, createAnalyticsClient } from '@/platform/analytics';
import { createKeyValueStore } from '@/platform/key-value';
import { trackingPermission } from '@/platform/tracking-permission';

import { consentStageStarted, startConsentStage } from '../consent/consentStage';
import { CONSENT_TEMPLATE_IDS, privacyConsentStatusesToTemplateIds } from '../consent/consentStatuses';
import { usePrivacyStore } from '../consent/privacyStore';
import { EventPipeline, type MemberTraits } from './EventPipeline';
import type { AnalyticsResolvers } from './contentProperties';
import { destinations, isAllowed } from './destinations';
import { uriSafeBase64Encode } from './uriSafeBase64Encode';

const store = createKeyValueStore('segment');

const storePersistor = {
  async get(key: string): Promise<unknown> {
    try {
      return JSON.parse(store.get(key) ?? '');
    } catch {
      return undefined; // nothing there, or nothing that can be read: the client starts that part afresh
    }
  },
  set: async (key: string, value: unknown) => store.set(key, JSON.stringify(value)),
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
  if (!usePrivacyStore.getState().appTrackingGranted) return undefined;
  try {
    return (await trackingPermission.getAdvertisingId()) ?? undefined;
  } catch (error) {
    Logger.warn('segment', 'AdvertisingID failed to set context', error);
    return undefined;
  }
}

/** Read anew for each event: the member may withdraw the permission, or ask the phone for another identifier. */
const advertisingIdStep: Step = async (event) => {
  const advertisingId = await readAdvertisingId();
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
const quietly = async (call: Promise<void> | undefined) => {
  try {
    await call;
  } catch (error) {
    Logger.warn('segment', 'The client refused a call', error);
  }
};

interface Identity {
  /** A member's identifier. */
  userId?: string;
  /** The identifier of a visitor whom nobody knows. */
  anonymousId?: string;
  traits?: MemberTraits;
}

/** The analytics client. Screens report through `track` and `useAnalytics`. */
export const segment = {
  /** Comes before the first event. */
  init: (resolvers: AnalyticsResolvers) => eventPipeline.setResolvers(resolvers),
  trackEvent: ({ eventName, ...properties }: Properties & { eventName: string }) =>
    quietly(client?.track(eventName, properties)),
  trackScreen: (name: string, properties: Properties) => quietly(client?.screen(name, properties)),
  async identify({ userId, anonymousId, traits }: Identity) {
    const known = traits && { ...traits };
    if (anonymousId) {
      await quietly(client?.setUser({ anonymousId: uriSafeBase64Encode(anonymousId), traits: known }));
    }
    await quietly(client?.identify(uriSafeBase64Encode(userId) || undefined, known));
  },
  /** The member has been asked: what waited goes on its way, to those whom they allow. */
  startConsentPlugin: startConsentStage,
  async reset() {
    eventPipeline.reset();
    await quietly(client?.reset());
  },
};
