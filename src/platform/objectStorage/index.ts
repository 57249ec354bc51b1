/*
 * Forwards uploads and their credentials to the native `nativeBridge` module, keeping the order of
 * the arguments.
 */
import { NativeModules } from 'react-native';
import type { ObjectStorage } from './types';

const { nativeBridge } = NativeModules;

export const objectStorage: ObjectStorage = {
  initSDK: (...credentials) => nativeBridge.initSDK(...credentials),
  asyncUploadFile: (...file) => nativeBridge.asyncUploadFile(...file),
};
