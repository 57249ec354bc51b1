export interface Cookie {
  name: string;
  value: string;
  domain: string;
  path: string;
  version: string;
  /** The end of its life, as an HTTP date. */
  expires: string;
}

/** The cookies that web pages shown in the app receive. */
export interface CookieStore {
  set(address: string, cookie: Cookie): Promise<void>;
  clearAll(): Promise<void>;
}
