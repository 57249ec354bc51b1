import type { Location } from './types';

export const location: Location = {
  // The browser's own service needs no key.
  start: async () => {},
  current: () =>
    new Promise((resolve, reject) => {
      if (!globalThis.navigator?.geolocation) return reject(new Error('没有定位服务'));
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
        ({ message }) => reject(new Error(message)),
      );
    }),
};
