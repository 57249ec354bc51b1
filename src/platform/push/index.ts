import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Push } from './types';

const { AliyunPush } = NativeModules;

export const push: Push = {
  readDeviceId: () => AliyunPush.getDeviceId(),
  readInitialMessage: () => AliyunPush.getInitialMessage(),
  clearInitialMessage: () => AliyunPush.clearInitialMessage(),
  onMessage: (listener) => {
    const subscription = new NativeEventEmitter(AliyunPush).addListener('aliyunPushReceived', listener);
    return () => subscription.remove();
  },
};
