import type { Links } from './types';

const listeners = new Set<(url: string) => void>();
const opened: string[] = [];
let initial: string | null = null;

export const links: Links = {
  onLink: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  initial: async () => initial,
  open: async (address) => {
    opened.push(address);
    if (/^https?:/.test(address)) globalThis.open?.(address, '_blank', 'noopener');
  },
};

/** What the played phone does with links. */
export const host = {
  /** Opens a link of the app while it runs. */
  send: (url: string) => {
    for (const listener of [...listeners]) listener(url);
  },
  /** Names the link that starts the app. */
  startWith: (url: string | null) => {
    initial = url;
  },
  /** The addresses that the app has had opened outside, a dialed "tel:" among them. */
  opened,
};
