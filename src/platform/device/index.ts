/*
 * Reads the phone's identity and facts through Expo's modules. Facts that Expo reports as null
 * become undefined, which is how the shared type marks a missing one.
 */
import * as Application from 'expo-application';
import * as Phone from 'expo-device';
import { phone } from '../phone';
import type { Device } from './types';

export const device: Device = {
  readUniqueId: async () =>
    phone.os === 'ios' ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId(),
  // `modelId` is null on Android, so `deviceId` falls back to the design name there.
  readFacts: async () => ({
    manufacturer: Phone.manufacturer ?? undefined,
    brand: Phone.brand ?? undefined,
    deviceId: Phone.modelId ?? Phone.designName ?? undefined,
    deviceName: Phone.deviceName ?? undefined,
    systemName: phone.os === 'ios' ? 'iOS' : 'Android',
    systemVersion: Phone.osVersion ?? undefined,
    applicationId: Application.applicationId ?? undefined,
    applicationName: Application.applicationName ?? undefined,
    applicationVersion: Application.nativeApplicationVersion ?? undefined,
    productName: Phone.productName ?? undefined,
  }),
};
