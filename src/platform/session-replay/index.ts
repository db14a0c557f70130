import { record } from '@/platform/stand-in';

import type { SessionReplay } from './types';

const SERVICE = 'session replay';

export const sessionReplay: SessionReplay = {
  start: async () => record(SERVICE, 'start'),
  stop: async () => record(SERVICE, 'stop'),
  tagScreenName: (name) => record(SERVICE, 'tagScreenName', { name }),
  setUserIdentity: (id) => record(SERVICE, 'setUserIdentity', { id }),
  occludeSensitiveView: () => record(SERVICE, 'occludeSensitiveView'),
};
