/*
 * Answers with fixed facts, except that the system name follows `phone` and the app's name and
 * version follow the settings. The identifier is one constant, the same in every browser.
 */
import { phone } from '../phone';
import { settings } from '../settings';
import { appVersion } from '../settings/ofSystem';
import type { Device } from './types';

/** The phone that the browser page plays. */
export const device: Device = {
  readUniqueId: async () => 'browser-phone',
  readFacts: async () => ({
    manufacturer: 'Browser',
    brand: 'Browser',
    deviceId: 'browser',
    deviceName: '浏览器手机',
    systemName: phone.os === 'ios' ? 'iOS' : 'Android',
    systemVersion: '1',
    applicationId: settings.APP_NAME,
    applicationName: settings.APP_NAME,
    applicationVersion: appVersion(),
    productName: 'browser',
  }),
};
