import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './types';

export const cookies: CookieStore = {
  set: async (address, { domain, expires, ...cookie }) => {
    // The phone's store refuses a port, and a date in any other form.
    const accepted = {
      ...cookie,
      domain: domain.replace(/:\d+$/, ''),
      expires: new Date(expires).toISOString(),
    };
    await CookieManager.set(address, accepted, { iosCookieStore: 'webKit' });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
