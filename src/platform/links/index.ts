/*
 * Passes links in and out through React Native's `Linking`, unwrapping each event to its bare
 * address.
 */
import { Linking } from 'react-native';
import type { Links } from './types';

export const links: Links = {
  onLink: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  initial: () => Linking.getInitialURL(),
  open: async (address) => {
    await Linking.openURL(address);
  },
};
