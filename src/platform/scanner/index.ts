import { once } from 'es-toolkit';
import { NativeModules } from 'react-native';
import { hearHost } from '../hostModule';
import { phone } from '../phone';
import type { ScannedProduct, Scanner } from './types';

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

const hearOtherEvents = once(() => {
  for (const name of otherEvents) hearHost(ScanQRCodeManager, name, () => {});
});

export const scanner: Scanner = {
  start: async () => {
    hearOtherEvents();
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
    hearOtherEvents();
    return hearHost<{ datas: ScannedProduct[] }>(ScanQRCodeManager, productEvent, ({ datas }) =>
      listener(datas),
    );
  },
};
