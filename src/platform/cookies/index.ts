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
    // An iPhone's web view without a cache has no store of its own: it takes over what lies in the system's.
    await CookieManager.set(address, accepted, { iosCookieStore: 'foundation' });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
