import { record } from '@/platform/stand-in';

import type { GoogleAnalytics } from './types';

const SERVICE = 'google analytics';

export const googleAnalytics: GoogleAnalytics = {
  setEnabled: async (isEnabled) => record(SERVICE, 'setEnabled', { isEnabled }),
  logEvent: async (name, properties) => record(SERVICE, 'logEvent', { name, properties }),
  setUser: async (id, properties) => record(SERVICE, 'setUser', { id, properties }),
};
