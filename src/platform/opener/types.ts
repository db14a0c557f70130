/** Leads out of the app. Each fails when the system refuses; the system's message may quote the whole address. */
export interface Opener {
  /** Opens the browser, or the app that is registered for the address; for our own pages always the browser. */
  open(address: string): Promise<void>;
  /** Opens a browser page on top of the app. */
  openInAppBrowser(address: string): Promise<void>;
  /** Opens the app's own page in the system's settings. */
  openSettings(): Promise<void>;
}
