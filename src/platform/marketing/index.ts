import { rememberedAnswer } from '@/platform/remembered-answers';
import { type StandInState, happen, onHappening, record, standInState } from '@/platform/stand-in';

import { ContentBlockPlaceholder } from './ContentBlockPlaceholder';
import type { InAppMessageHappening, Marketing, OpenedPush } from './types';

export type * from './types';

const SERVICE = 'marketing';

/** Read by the port for pushes. */
const pushAnswer = rememberedAnswer<StandInState['device']['push']>('push');

let isConfigured = false;
let stopInAppMessages = () => {};

// The phone's package hands a push's link to the system, which brings it back as an incoming link.
onHappening('push', (body) => {
  const { action, url } = body as OpenedPush;
  if (action === 'deeplink' && url) happen('link', { url });
});

export const marketing: Marketing = {
  setLogLevel: async (level) => record(SERVICE, 'setLogLevel', { level }),
  isConfigured: async () => isConfigured,
  async configure({ address, isTalkative }) {
    record(SERVICE, 'configure', { address, isTalkative });
    const { device } = await standInState();
    if (!device.marketing.configured) throw new Error('The marketing platform could not be configured');
    isConfigured = true;
  },
  async stop() {
    record(SERVICE, 'stop');
    isConfigured = false;
  },
  identifyCustomer: async (ids, properties) => record(SERVICE, 'identifyCustomer', { ids, properties }),
  anonymize: async () => record(SERVICE, 'anonymizeCustomer'),
  trackEvent: async (name, properties) => record(SERVICE, `event ${name}`, properties),
  trackContentBlock: async ({ kind, ...details }) => record(SERVICE, `content block ${kind}`, details),
  async requestPushAuthorization() {
    record(SERVICE, 'requestPushAuthorization');
    const { push } = (await standInState()).device;
    if (pushAnswer.over(push) === 'undetermined') pushAnswer.keep(push, 'granted');
    return pushAnswer.over(push) === 'granted';
  },
  onPushOpened: (listener) => onHappening('push', (body) => listener(body as OpenedPush)),
  onInAppMessage(listener) {
    stopInAppMessages();
    stopInAppMessages = onHappening('inapp', (body) => listener(body as InAppMessageHappening));
  },
  ContentBlockPlaceholder,
};
