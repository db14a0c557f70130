import { needNativePart } from '@/platform/native-part';

import type { TrackingPermission } from './types';

export type { TrackingStatus } from './types';

async function sdk() {
  needNativePart('ExpoTrackingTransparency');
  return import('expo-tracking-transparency');
}

/** What Android gives in place of an identifier that the owner has deleted. */
const NO_ID = '00000000-0000-0000-0000-000000000000';

export const trackingPermission: TrackingPermission = {
  getStatus: async () => (await (await sdk()).getTrackingPermissionsAsync()).status,
  ask: async () => (await (await sdk()).requestTrackingPermissionsAsync()).status,
  getAdvertisingId: async () => {
    const id = (await sdk()).getAdvertisingId();
    return id === NO_ID ? null : id;
  },
};
