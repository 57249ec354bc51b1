/*
 * Turns the callbacks of the positioning package into a promise: a position is cut down to its two
 * coordinates, a failure becomes an `Error`.
 */
import { Geolocation, init } from 'react-native-amap-geolocation';
import type { Location } from './types';

export const location: Location = {
  start: async (key) => init({ android: key, ios: key }),
  current: () =>
    new Promise((resolve, reject) =>
      Geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
        ({ message }) => reject(new Error(message)),
      ),
    ),
};
