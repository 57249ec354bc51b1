import { init } from 'react-native-amap-geolocation';

/** The map vendor's SDK. */
export const map = {
  /** Starts it with the key of this app, before anything asks for a place; a second start does no harm. */
  start: (key: string): Promise<void> => init({ android: key, ios: key }),
};
