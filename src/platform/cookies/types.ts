export interface Cookie {
  name: string;
  value: string;
  domain?: string;
  path?: string;
  /** ISO 8601; absent for cookies that end with the session. */
  expires?: string;
  httpOnly?: boolean;
  secure?: boolean;
}

export type CookieMap = Record<string, Cookie>;

/** The cookies that the app shares with the web pages inside it. */
export interface CookieStore {
  /** Cookies that go to an address. Some systems know no more of them than name and value. */
  get(url: string): Promise<CookieMap>;
  /** A date of expiry in the past removes the cookie. */
  set(url: string, cookie: Cookie): Promise<void>;
  remove(url: string, name: string): Promise<void>;
  clear(): Promise<void>;
}
