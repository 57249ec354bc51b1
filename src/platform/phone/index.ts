/*
 * Fixes the system and API level at import; iOS gets 0.
 */
import { Platform } from 'react-native';
import type { Phone } from './types';

export const phone: Phone = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
};
