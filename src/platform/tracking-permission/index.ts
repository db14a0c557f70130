import { rememberedAnswer } from '@/platform/remembered-answers';
import { record, standInState } from '@/platform/stand-in';

import type { TrackingPermission, TrackingStatus } from './types';

export type { TrackingStatus } from './types';

const SERVICE = 'tracking permission';

const remembered = rememberedAnswer<TrackingStatus>('tracking');

export const trackingPermission: TrackingPermission = {
  async getStatus() {
    record(SERVICE, 'read');
    return remembered.over((await standInState()).device.tracking);
  },
  async ask() {
    record(SERVICE, 'ask');
    const { tracking } = (await standInState()).device;
    if (remembered.over(tracking) === 'undetermined') remembered.keep(tracking, 'granted');
    return remembered.over(tracking);
  },
  getAdvertisingId: async () => '6d92078a-8246-4ba4-ae5b-76104861e7dc',
};
