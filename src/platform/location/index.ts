import { Geolocation } from 'react-native-amap-geolocation';
import type { Location } from './types';

export const location: Location = {
  current: () =>
    new Promise((resolve, reject) =>
      Geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
        reject,
      ),
    ),
};
