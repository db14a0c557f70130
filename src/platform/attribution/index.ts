import { onHappening, record } from '@/platform/stand-in';

import type { Attribution, DeepLinkResult, InstallResult } from './types';

export type * from './types';

const SERVICE = 'attribution';

export const attribution: Attribution = {
  onDeepLink: (listener) => onHappening('attribution', (body) => listener(body as DeepLinkResult)),
  onInstallConversionData: (listener) => onHappening('install', (body) => listener(body as InstallResult)),
  start: async ({ isTalkative }) => record(SERVICE, 'start', { isTalkative }),
  disableAdvertisingIdentifier: (isDisabled) => record(SERVICE, 'disableAdvertisingIdentifier', { isDisabled }),
  anonymizeUser: (isAnonymous) => record(SERVICE, 'anonymizeUser', { isAnonymous }),
  setCustomerUserId: (id) => record(SERVICE, 'setCustomerUserId', { id }),
  logEvent: async (name, properties) => record(SERVICE, 'logEvent', { name, properties }),
};
