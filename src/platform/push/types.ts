export interface PushPermission {
  status: 'undetermined' | 'granted' | 'denied';
  granted: boolean;
  /** Whether the system would still show its question. */
  canAskAgain: boolean;
}

export interface Push {
  getPermission(): Promise<PushPermission>;
  /** The number on the app's icon. */
  setBadgeCount(count: number): Promise<void>;
  /** Address of this device for push messages. */
  getToken(): Promise<string>;
}
