import { NativeEventEmitter, NativeModules } from 'react-native';
import { phone } from '../phone';
import type { Scanner } from './types';

const { ScanQRCodeManager } = NativeModules;

const productEvent = 'GetQRCodeDatas';
/** The scan module expects a listener for each of its events, also for those that tell the app nothing. */
const otherEvents = [
  'onResponse',
  'onStart',
  'onResume',
  'onPause',
  'onDestroy',
  'onStop',
  'onOriginalScanLoad',
];

let events: NativeEventEmitter | undefined;

const openEvents = () => {
  if (events) return events;
  events = new NativeEventEmitter(ScanQRCodeManager);
  for (const name of otherEvents) events.addListener(name, () => {});
  return events;
};

export const scanner: Scanner = {
  start: async () => {
    openEvents();
    if (phone.os === 'ios') {
      ScanQRCodeManager.addEvent('ScanQRCode', 'startScan');
      return;
    }
    // Needed by few users, so it waits for the first scan.
    const { scanKit }: typeof import('./scanKit') = require('./scanKit');
    await scanKit.CustomizedView?.startCustomizedView?.({
      scanType: scanKit.ScanType?.All,
      additionalScanTypes: [],
      rectHeight: 240,
      rectWidth: 240,
      continuouslyScan: true,
      isFlashAvailable: false,
      flashOnLightChange: false,
      isGalleryAvailable: false,
    });
  },
  onProducts: (listener) => {
    const subscription = openEvents().addListener(productEvent, ({ datas }) => listener(datas));
    return () => subscription.remove();
  },
};
