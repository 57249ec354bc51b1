import { init } from 'react-native-amap-geolocation';

/** The map vendor's SDK. */
export const map = {
  /** Starts it with the key of this app; to be called once, before anything asks for a place. */
  start: (key: string): Promise<void> => init({ android: key, ios: key }),
};
