import { PermissionsAndroid } from 'react-native';
import { checkLocationAccuracy, checkNotifications, RESULTS, request } from 'react-native-permissions';
import { phone } from '../phone';
import type { Permissions } from './types';

const granted: string[] = [RESULTS.GRANTED, RESULTS.LIMITED];

export const permissions: Permissions = {
  request: async ({ android, ios }) => {
    if (phone.os === 'ios') return !ios || granted.includes(await request(ios));
    return !android || (await PermissionsAndroid.request(android)) === PermissionsAndroid.RESULTS.GRANTED;
  },
  requestTogether: async (...names) => {
    if (phone.os === 'android') await PermissionsAndroid.requestMultiple(names);
  },
  checkLocationAccuracy,
  checkNotifications: async () => granted.includes((await checkNotifications()).status),
};
