/*
 * Hands both steps of the face check to the host's bridge; being async, they reject where the
 * bridge is absent.
 */
import { NativeModules } from 'react-native';
import type { FaceCheck } from './types';

const { nativeBridge } = NativeModules;

export const faceCheck: FaceCheck = {
  getMetaInfos: async () => nativeBridge.getMetaInfos(),
  verifyWith: async (...check) => nativeBridge.verifyWith(...check),
};
