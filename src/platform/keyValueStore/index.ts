import { createMMKV } from 'react-native-mmkv';
import { crashReporting } from '../crashReporting';

const store = createMMKV();

/** The host application's default key-value store, which both apps share. Writes are lasting at once. */
export const storage = {
  getString: (key: string) => store.getString(key),
  getBoolean: (key: string) => store.getBoolean(key),
  /** On a full phone the value stays as it was; whoever sets it goes on all the same, as to the end of a login. */
  set: (key: string, value: string | boolean) => {
    try {
      store.set(key, value);
    } catch (error) {
      crashReporting.capture(error);
    }
  },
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
