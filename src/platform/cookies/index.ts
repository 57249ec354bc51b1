import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './types';

export const cookies: CookieStore = {
  set: async (address, cookie) => {
    await CookieManager.set(address, cookie, { iosCookieStore: 'webKit' });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
