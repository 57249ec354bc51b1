import { createMediaDatabase } from './createMediaDatabase';

const texts = new Map<string, string>();

/** Lasts as long as the page, like the files that it lists. */
export const mediaDatabase = createMediaDatabase({
  getAllKeys: () => [...texts.keys()],
  getString: (key) => texts.get(key),
  set: (key, text) => texts.set(key, text),
  remove: (key) => texts.delete(key),
});
