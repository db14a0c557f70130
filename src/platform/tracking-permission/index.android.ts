import {
  getAdvertisingId,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

import type { TrackingPermission } from './types';

export type { TrackingStatus } from './types';

/** What Android gives in place of an identifier that the owner has deleted. */
const NO_ID = '00000000-0000-0000-0000-000000000000';

export const trackingPermission: TrackingPermission = {
  getStatus: async () => (await getTrackingPermissionsAsync()).status,
  ask: async () => (await requestTrackingPermissionsAsync()).status,
  getAdvertisingId: async () => {
    const id = getAdvertisingId();
    return id === NO_ID ? null : id;
  },
};
