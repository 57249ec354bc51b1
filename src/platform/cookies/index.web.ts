import type { CookieStore } from './types';

const write = (text: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the page's own cookie store has no other synchronous road.
  if (globalThis.document) document.cookie = text;
};

/**
 * A browser page writes cookies for its own server only, which is where the companion pages lie. All go to its
 * root: a page cannot see, and so not clear, those of a folder.
 */
export const cookies: CookieStore = {
  set: async (_address, { name, value, expires }) => {
    write(`${name}=${value}; path=/; expires=${expires}`);
  },
  clearAll: async () => {
    for (const entry of globalThis.document?.cookie.split('; ') ?? []) {
      write(`${entry.split('=')[0]}=; path=/; max-age=0`);
    }
  },
};
