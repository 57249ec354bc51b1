import { createMMKV } from 'react-native-mmkv';

const store = createMMKV();

/** The host application's default key-value store, which both apps share. Writes are lasting at once. */
export const storage = {
  getString: (key: string) => store.getString(key),
  getBoolean: (key: string) => store.getBoolean(key),
  set: (key: string, value: string | boolean) => store.set(key, value),
  delete: (key: string) => {
    store.remove(key);
  },
  clearAll: () => store.clearAll(),
  getAllKeys: () => store.getAllKeys(),
  /** Tells the listener the key of every change; returns the end of the listening. */
  onChange: (listener: (key: string) => void) => {
    const subscription = store.addOnValueChangedListener(listener);
    return () => subscription.remove();
  },
};
