import { Logger, withoutQueries } from '@/logging';
import {
  type ContentBlock,
  type ContentBlockAction,
  type ContentBlockEvent,
  type OpenedPush,
  marketing,
} from '@/platform/marketing';

import { uriSafeBase64Encode } from '../pipeline/uriSafeBase64Encode';
import { listenQuietly, quietly } from '../quietly';
import { isExpected, isRunning, runWhileAllowed } from './runWhileAllowed';

const CATEGORY = 'exponea';

/** What the marketing platform is told about a customer. */
export const EXPONEA_PROPERTIES = {
  applePayState: 'applePayState',
  applePayCompleted: 'applePayCompleted',
  deviceLanguagePreference: 'deviceLanguagePreference',
  google_push_notification_id: 'google_push_notification_id',
} as const;

type CustomerProperty = keyof typeof EXPONEA_PROPERTIES;

interface Customer {
  ids: Record<string, string>;
  properties: Partial<Record<CustomerProperty, unknown>>;
}

const NOBODY: Customer = { ids: {}, properties: {} };

/** Whoever uses the app now. */
let customer = NOBODY;

async function tellCustomer() {
  if (customer !== NOBODY) await marketing.identifyCustomer(customer.ids, customer.properties);
}

async function beginNewCustomer() {
  const begun = marketing.anonymize();
  void quietly(CATEGORY, tellCustomer);
  await begun;
}

/** What came before the platform ran. */
const waiting = { newCustomer: [] as (() => void)[], events: [] as Parameters<typeof marketing.trackEvent>[] };

function tellAll() {
  const askers = waiting.newCustomer.splice(0);
  if (askers.length === 0) void quietly(CATEGORY, tellCustomer);
  else void quietly(CATEGORY, () => beginNewCustomer().then(() => askers.forEach((answer) => answer())));
  waiting.events.splice(0).forEach((event) => void quietly(CATEGORY, () => marketing.trackEvent(...event)));
}

const trackContentBlock = async (event: ContentBlockEvent) => marketing.trackContentBlock(event);

/** The marketing platform: pushes, messages inside the app, and content made for one member. */
export const Exponea = {
  EXPONEA_PROPERTIES,
  /** At start-up. Whether the platform runs says the system store. */
  initialise: () => runWhileAllowed(tellAll),
  async identifyCustomer(memberId: string) {
    const ids = { websafeid: uriSafeBase64Encode(memberId) };
    customer = { ...customer, ids };
    if (isRunning()) await marketing.identifyCustomer(ids, {});
  },
  async setCustomerProperty(name: CustomerProperty, value: unknown) {
    customer = { ...customer, properties: { ...customer.properties, [name]: value } };
    // Without an identifier it lands on the current customer.
    if (isRunning()) await marketing.identifyCustomer({}, { [name]: value });
    Logger.debug(CATEGORY, 'setCustomerProperty');
  },
  /** Begins a new customer, who is still whoever uses the app now. Settles when that is done, and maybe never. */
  anonymizeCustomer: () =>
    isRunning() ? beginNewCustomer() : new Promise<void>((resolve) => waiting.newCustomer.push(resolve)),
  /** The same when that person has gone. */
  forgetCustomer() {
    customer = NOBODY;
    return Exponea.anonymizeCustomer();
  },
  async trackEvent(name: string, properties: Record<string, unknown>) {
    if (isRunning()) await marketing.trackEvent(name, properties);
    else if (isExpected()) waiting.events.push([name, properties]);
  },
  requestPushAuthorization: async () => marketing.requestPushAuthorization(),
  /** Gives the function that removes the listener. */
  setPushOpenedListener: (listener: (push: OpenedPush) => void) =>
    listenQuietly(CATEGORY, () => marketing.onPushOpened(listener)),
  trackInAppContentBlockShown: (placeholderId: string, contentBlock: ContentBlock) =>
    trackContentBlock({ kind: 'shown', placeholderId, contentBlock }),
  trackInAppContentBlockClose: (placeholderId: string, contentBlock: ContentBlock) =>
    trackContentBlock({ kind: 'close', placeholderId, contentBlock }),
  trackInAppContentBlockClick(
    placeholderId: string,
    contentBlock: ContentBlock,
    { type = 'browser', name = '', url = '' }: ContentBlockAction,
  ) {
    return trackContentBlock({
      kind: 'click',
      placeholderId,
      contentBlock,
      action: { type, name, url: withoutQueries(url) },
    });
  },
  trackInAppContentBlockError: (placeholderId: string, contentBlock: ContentBlock, errorMessage: string) =>
    trackContentBlock({ kind: 'error', placeholderId, contentBlock, errorMessage }),
};
