export interface GoogleAnalytics {
  /** Off means that the phone's package collects nothing by itself either. */
  setEnabled(isEnabled: boolean): Promise<void>;
  logEvent(name: string, properties: Record<string, unknown>): Promise<void>;
  setUser(id: string | undefined, properties: Record<string, string>): Promise<void>;
}
