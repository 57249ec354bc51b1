/*
 * Passes the update calls on to the native `UtilModule`, which is looked up once on loading;
 * listeners are attached to that same module through `hearHost`.
 */
import { NativeModules } from 'react-native';
import { hearHost } from '../hostModule';
import type { PackageUpdate } from './types';

const native = NativeModules.UtilModule;

export const UtilModule: PackageUpdate = {
  appUpdateConfig: (options) => native.appUpdateConfig(options),
  onUpdate: (url) => native.onUpdate(url),
  onCancelAppUpdate: () => native.onCancelAppUpdate(),
  installApp: (file) => native.installApp(file),
  addListener: (name, listener) => hearHost(native, name, listener),
};
