/*
 * Asks for permissions and reduces each system's answer to yes or no.
 */
import { PermissionsAndroid } from 'react-native';
import { checkLocationAccuracy, checkNotifications, RESULTS, request } from 'react-native-permissions';
import { phone } from '../phone';
import type { Permissions } from './types';

/**
 * A limited grant, such as an iPhone's access to chosen photos only, counts as yes.
 */
const granted: string[] = [RESULTS.GRANTED, RESULTS.LIMITED];

export const permissions: Permissions = {
  request: async ({ android, androidToo, ios }) => {
    if (phone.os === 'ios') return !ios || granted.includes(await request(ios));
    if (!android) return true;
    const answers = await PermissionsAndroid.requestMultiple(androidToo ? [android, androidToo] : [android]);
    // An answer of `never_ask_again` counts as a refusal, just like `denied`.
    return answers[android] === PermissionsAndroid.RESULTS.GRANTED;
  },
  checkLocationAccuracy,
  checkNotifications: async () => granted.includes((await checkNotifications()).status),
};
