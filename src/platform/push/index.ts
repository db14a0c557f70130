import { rememberedAnswer } from '@/platform/remembered-answers';
import { record, standInState } from '@/platform/stand-in';

import type { Push, PushPermission } from './types';

export type { PushPermission } from './types';

const SERVICE = 'push';

const remembered = rememberedAnswer<PushPermission['status']>('push');

export const push: Push = {
  async getPermission() {
    record(SERVICE, 'read permission');
    const status = remembered.over((await standInState()).device.push);
    return { status, granted: status === 'granted', canAskAgain: status === 'undetermined' };
  },
  setBadgeCount: async (count) => record(SERVICE, 'setBadgeCount', { count }),
  async getToken() {
    record(SERVICE, 'getToken');
    return (await standInState()).device.pushToken;
  },
};
