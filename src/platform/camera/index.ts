/*
 * Hands each call, with its options unchanged, to the native `CameraModule` and returns whatever
 * that answers.
 */
import { NativeModules } from 'react-native';
import type { Camera } from './types';

const { CameraModule } = NativeModules;

export const camera: Camera = {
  launchCamera: (options) => CameraModule.launchCamera(options),
  launchCustomCamera: (options) => CameraModule.launchCustomCamera(options),
  launchImageLibrary: (options) => CameraModule.launchImageLibrary(options),
};
