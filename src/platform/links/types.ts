/** Links between this app and others. */
export interface Links {
  /** Tells the listener every link that is opened while the app runs; returns the end of the listening. */
  onLink(listener: (url: string) => void): () => void;
  /** The link that started the app, if one did. */
  initial(): Promise<string | null>;
  /** Has the system open an address: a page in the browser, a number in the dialer, another app. */
  open(address: string): Promise<void>;
}
