/** The browser page has no picture before the app. */
export const splash = { keep: () => {}, hide: () => {} };
