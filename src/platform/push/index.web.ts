import type { Push, PushMessage } from './types';

const listeners = new Set<(message: PushMessage) => void>();
let initial: PushMessage | null = null;

export const push: Push = {
  readDeviceId: async () => 'browser-push',
  readInitialMessage: async () => initial,
  clearInitialMessage: () => {
    initial = null;
  },
  onMessage: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** The push service of the phone that the browser page plays. */
export const host = {
  /** Delivers a message to the running app. */
  send: (message: PushMessage) => {
    for (const listener of [...listeners]) listener(message);
  },
  /** Names the message whose tap starts the app. */
  startWith: (message: PushMessage | null) => {
    initial = message;
  },
};
