export type TrackingStatus = 'undetermined' | 'granted' | 'denied';

/** The system's permission to follow the member over several apps. */
export interface TrackingPermission {
  getStatus(): Promise<TrackingStatus>;
  ask(): Promise<TrackingStatus>;
  /** Null when the phone gives none. */
  getAdvertisingId(): Promise<string | null>;
}
