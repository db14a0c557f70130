export type AuthSessionAnswer =
  /** The page led back to the app, by this address. */
  | { type: 'success'; address: string }
  /** The member closed the browser. */
  | { type: 'closed' }
  | { type: 'failed' };

/** A page in the system's browser, on top of the app, that leads back to the app when it is done. */
export interface AuthSession {
  /** How pages have to name a link of the app to lead back by it. */
  callbackAddress(link: string): string;
  /** Answers when the page goes to an address that begins with `callback`. Fails when there is no browser to open. */
  open(address: string, callback: string): Promise<AuthSessionAnswer>;
}
