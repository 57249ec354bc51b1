/** What a notification tells the app to do; the sender fills in what it needs. */
export interface PushExtras {
  /** The role category that the notification is meant for. */
  roleType?: string;
  appJump?: string;
  url?: string;
  /** Route parameters, as a record or its JSON text. */
  params?: string | Record<string, unknown>;
  id?: string | number;
}

export interface PushMessage {
  /** "opened" when the user has tapped the notification. */
  actionIdentifier?: string;
  extras?: PushExtras;
}

export interface Push {
  /** The push service's own id of this phone. */
  readDeviceId(): Promise<string>;
  /** The notification whose tap started the app, until it is cleared. */
  readInitialMessage(): Promise<PushMessage | null | undefined>;
  clearInitialMessage(): void;
  /** Hears of notifications while the app runs; returns the end of it. */
  onMessage(listener: (message: PushMessage) => void): () => void;
}
