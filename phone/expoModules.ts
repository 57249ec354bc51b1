import type { Media } from './media';

const nothing = () => undefined;

class EventEmitter {
  addListener = () => ({ remove: nothing });
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {}
class SharedRef extends SharedObject {}

/** Only the check for a connection to the world outside goes this way: it gets no answer. */
class NativeRequest extends SharedObject {
  start = () => new Promise(nothing);
  cancel = nothing;
}

/** What the Expo packages build on. */
export const expoClasses = { EventEmitter, NativeModule, SharedObject, SharedRef };

export const expoModules = (media: Media, hideSplash: () => void) => ({
  ExpoApplication: {
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'phone',
    getIosIdForVendorAsync: async () => 'phone',
  },
  ExpoAsset: {},
  ExpoDevice: { brand: 'Phone', modelName: 'Phone', osVersion: '14' },
  ExpoDocumentPicker: {},
  ExponentConstants: {},
  ExpoFetchModule: { NativeRequest, NativeResponse: SharedObject },
  ExpoImage: { Image: SharedRef, ViewPrototypes: {}, loadAsync: media.loadPicture },
  ExpoImageManipulator: { Context: SharedObject, Image: SharedRef, manipulate: media.changePicture },
  ExpoLinearGradient: {},
  ExpoScreenOrientation: { lockAsync: async () => undefined },
  ExpoSplashScreen: { hide: hideSplash, preventAutoHideAsync: async () => true, setOptions: nothing },
  ExpoVideo: { VideoPlayer: SharedObject, VideoThumbnail: SharedRef },
  // The packages look for these and do without.
  ExpoCrypto: undefined,
  ExpoGo: undefined,
  ExpoObserve: undefined,
  ExpoUpdates: undefined,
  NativeModulesProxy: undefined,
});
