import { isLoggerEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import {
  type ContentBlock,
  type ContentBlockAction,
  type MarketingSettings,
  type OpenedPush,
  marketing,
} from '@/platform/marketing';

import { memberWasAsked } from '../consent/consentStage';
import { uriSafeBase64Encode } from '../pipeline/uriSafeBase64Encode';
import { useSystemStore } from './systemStore';

/** What the marketing platform is told about a customer. */
export const EXPONEA_PROPERTIES = {
  applePayState: 'applePayState',
  applePayCompleted: 'applePayCompleted',
  deviceLanguagePreference: 'deviceLanguagePreference',
  google_push_notification_id: 'google_push_notification_id',
} as const;

type CustomerProperty = keyof typeof EXPONEA_PROPERTIES;

const { marketingAddress: address, marketingProject: projectToken, marketingToken: authorizationToken } = keys;

/** Undefined in a build without an account there, which leaves the platform off. */
const settings: MarketingSettings | undefined =
  address && projectToken && authorizationToken
    ? { address, projectToken, authorizationToken, isTalkative: isLoggerEnabled }
    : undefined;

/** What was asked of the platform before it was ready: whether it or the member is known first is chance. */
const waiting: (() => Promise<void>)[] = [];

/** Passes a call on, or keeps it until the platform can take it. */
async function tell(call: () => Promise<void>) {
  if (useSystemStore.getState().isExponeaConfigured) await call();
  else if (settings) waiting.push(call);
}

function tellWhatWaited() {
  const failed = (error: unknown) => Logger.error('exponea', 'A call that had waited failed', error);
  waiting.splice(0).forEach((call) => void call().catch(failed));
}

/** Makes the platform ready, and says so in the system store. Never fails: without it the app only gets no messages. */
async function initialise() {
  if (!settings) return;
  await memberWasAsked();
  try {
    await marketing.setLogLevel(isLoggerEnabled ? 'VERBOSE' : 'ERROR');
    if (!(await marketing.isConfigured())) await marketing.configure(settings);
    tellWhatWaited();
    useSystemStore.getState().setIsExponeaConfigured(true);
  } catch (error) {
    Logger.error('exponea', 'Initialize', error);
  }
}

/** The marketing platform: pushes, messages inside the app, and content made for one member. */
export const Exponea = {
  EXPONEA_PROPERTIES,
  initialise,
  isConfigured: marketing.isConfigured,
  setLogLevel: marketing.setLogLevel,
  identifyCustomer: (memberId: string) =>
    tell(() => marketing.identifyCustomer({ websafeid: uriSafeBase64Encode(memberId) }, {})),
  anonymizeCustomer: () => tell(marketing.anonymize),
  /** Without an identifier the property lands on the current customer. */
  async setCustomerProperty(name: CustomerProperty, value: unknown) {
    await tell(() => marketing.identifyCustomer({}, { [name]: value }));
    Logger.debug('exponea', 'setCustomerProperty');
  },
  trackEvent: (name: string, properties: Record<string, unknown>) => tell(() => marketing.trackEvent(name, properties)),
  requestPushAuthorization: marketing.requestPushAuthorization,
  /** Gives the function that removes the listener. */
  setPushOpenedListener: (listener: (push: OpenedPush) => void) => marketing.onPushOpened(listener),
  trackInAppContentBlockShown: (placeholderId: string, contentBlock: ContentBlock) =>
    marketing.trackContentBlock({ kind: 'shown', placeholderId, contentBlock }),
  trackInAppContentBlockClose: (placeholderId: string, contentBlock: ContentBlock) =>
    marketing.trackContentBlock({ kind: 'close', placeholderId, contentBlock }),
  trackInAppContentBlockClick(
    placeholderId: string,
    contentBlock: ContentBlock,
    { type = 'browser', name = '', url = '' }: ContentBlockAction,
  ) {
    return marketing.trackContentBlock({ kind: 'click', placeholderId, contentBlock, action: { type, name, url } });
  },
  trackInAppContentBlockError: (placeholderId: string, contentBlock: ContentBlock, errorMessage: string) =>
    marketing.trackContentBlock({ kind: 'error', placeholderId, contentBlock, errorMessage }),
};
