/*
 * Reads the device id and messages from the host's native push module.
 */
import { NativeModules } from 'react-native';
import { hearHost, tellHost } from '../hostModule';
import type { Push } from './types';

const { AliyunPush } = NativeModules;

export const push: Push = {
  // Being `async`, this turns a missing module into a rejected promise.
  readDeviceId: async () => AliyunPush.getDeviceId(),
  readInitialMessage: async () => AliyunPush.getInitialMessage(),
  clearInitialMessage: () => tellHost(() => AliyunPush.clearInitialMessage()),
  onMessage: (listener) => hearHost(AliyunPush, 'aliyunPushReceived', listener),
};
