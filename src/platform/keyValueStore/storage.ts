import { storage } from './index';

export { storage };

/** The value written by `setItem`; null when there is none, and for false, 0 and an empty text. */
export const getItem = <Value>(key: string): Value | null => {
  const text = storage.getString(key);
  return text ? (JSON.parse(text) as Value) || null : null;
};

export const setItem = async (key: string, value: unknown) => storage.set(key, JSON.stringify(value));

export const removeItem = async (key: string) => storage.delete(key);

/** Keeps the texts of the persisted stores as they are. */
export const persistStorage = {
  getItem: (key: string) => storage.getString(key) ?? null,
  setItem: (key: string, text: string) => storage.set(key, text),
  removeItem: (key: string) => storage.delete(key),
};
