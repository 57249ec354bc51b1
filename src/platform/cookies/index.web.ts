import type { CookieStore } from './types';

const write = (text: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the page's own cookie store has no other synchronous road.
  if (globalThis.document) document.cookie = text;
};

/** A browser page can only write cookies for its own server, which is where the companion pages lie. */
export const cookies: CookieStore = {
  set: async (_address, { name, value, path, expires }) => {
    write(`${name}=${value}; path=${path}; expires=${expires}`);
  },
  clearAll: async () => {
    for (const entry of globalThis.document?.cookie.split('; ') ?? []) {
      const name = entry.split('=')[0];
      for (const path of ['/', '/h5/', '/h5']) write(`${name}=; path=${path}; max-age=0`);
    }
  },
};
