/*
 * Holds the tables of native modules that an app finds on the phone, most of them constants,
 * silent functions or fixed answers. `nativeModules` joins the table of the chosen system with
 * those of the shared modules, the packages and, if wanted, the brand, and puts in the parts that
 * depend on the running phone. `isOptional` tells which absent modules are no problem.
 */
import { randomBytes } from 'node:crypto';
import type { Media } from './media';

const nothing = () => undefined;

/** Functions that are called, and of which the apps see nothing. */
const silent = (...names: string[]) => Object.fromEntries(names.map((name) => [name, nothing]));

/**
 * Subscribing does nothing here: events reach the app through `tell`, not through the module that
 * it subscribed to.
 */
const events = silent('addListener', 'removeListeners');
/**
 * Both systems spread this into their `PlatformConstants`.
 */
const common = {
  isTesting: false,
  forceTouchAvailable: false,
  reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
};
/**
 * Android states its screen in physical pixels, iOS in points. With scale 3 both describe the same
 * one: 1080 / 3 = 360 wide and 2340 / 3 = 780 high. Change one of them and the other has to
 * follow.
 */
const scales = { scale: 3, fontScale: 1 };

/**
 * Android and iOS look for this module under different names, so both tables point here. The
 * batched operation is named but undefined: code that tests for it finds nothing and uses the
 * single operations.
 */
const animated = {
  ...events,
  queueAndExecuteBatchedOperations: undefined,
  ...silent(
    'addAnimatedEventToView',
    'connectAnimatedNodeToView',
    'connectAnimatedNodes',
    'createAnimatedNode',
    'disconnectAnimatedNodeFromView',
    'disconnectAnimatedNodes',
    'dropAnimatedNode',
    'finishOperationBatch',
    'getValue',
    'removeAnimatedEventFromView',
    'restoreDefaultValues',
    'setAnimatedNodeValue',
    'startAnimatingNode',
    'startListeningToAnimatedNodeValue',
    'startOperationBatch',
    'stopAnimation',
    'stopListeningToAnimatedNodeValue',
  ),
};

/** What the platform itself provides. */
const android = {
  PlatformConstants: { ...common, Version: 34, Release: '14', uiMode: 'normal' },
  DeviceInfo: {
    Dimensions: {
      windowPhysicalPixels: { width: 1080, height: 2340, densityDpi: 480, ...scales },
      screenPhysicalPixels: { width: 1080, height: 2340, densityDpi: 480, ...scales },
    },
  },
  DeviceEventManager: silent('invokeDefaultBackPressHandler'),
  DialogManagerAndroid: silent('showAlert'),
  NativeAnimatedModule: animated,
  PermissionsAndroid: {
    // Every permission counts as granted already, so no dialog has to be played.
    checkPermission: async () => true,
    requestPermission: async () => 'granted',
    // Answers for each name asked: for a and b it gives { a: 'granted', b: 'granted' }.
    requestMultiplePermissions: async (names: string[]) =>
      Object.fromEntries(names.map((name) => [name, 'granted'])),
  },
  StatusBarManager: { HEIGHT: 24, ...silent('setColor', 'setHidden', 'setStyle', 'setTranslucent') },
};

/**
 * Chosen only when `os` is exactly 'ios'; any other value gets the Android table.
 */
const ios = {
  PlatformConstants: {
    ...common,
    osVersion: '18.0',
    systemName: 'iOS',
    interfaceIdiom: 'phone',
  },
  DeviceInfo: {
    Dimensions: {
      window: { width: 360, height: 780, ...scales },
      screen: { width: 360, height: 780, ...scales },
    },
  },
  NativeAnimatedTurboModule: animated,
  StatusBarManager: { ...events, ...silent('setHidden', 'setNetworkActivityIndicatorVisible', 'setStyle') },
};

/**
 * Spread after the table of the system, so a name that stands in both would take its value from
 * here.
 */
const shared = {
  Appearance: { ...events, getColorScheme: () => 'light', setColorScheme: nothing },
  AppState: {
    ...events,
    initialAppState: 'active',
    // Calls back before it returns, unlike the neighbours that answer with a promise.
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
  },
  BlobModule: silent('addNetworkingHandler', 'createFromParts', 'release'),
  FileReaderModule: {},
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true },
  ImageLoader: {},
  IntentAndroid: { getInitialURL: async () => null },
  KeyboardObserver: events,
  LinkingManager: { ...events, getInitialURL: async () => null },
  NativeDOMCxx: silent('linkRootNode', 'measure', 'measureLayout', 'setNativeProps'),
  NativeMicrotasksCxx: { queueMicrotask },
  SoundManager: silent('playTouchSound'),
  SourceCode: { scriptURL: 'file:///app/index.bundle' },
};

/**
 * Lacks `start`, which needs the `tell` of a running phone and is added in `nativeModules`.
 */
const positioning = { ...events, init: async () => undefined, ...silent('setOptions', 'stop') };
/**
 * The detail of the location event, the same at every start.
 */
const place = { latitude: 31.2345, longitude: 121.4737 };

/** What the packages bring along. */
const packages = {
  AMapSdk: silent('initSDK'),
  AvoidSoftInput: {
    ...events,
    ...silent(
      'setAvoidOffset',
      'setEnabled',
      'setHideAnimationDelay',
      'setHideAnimationDuration',
      'setShouldMimicIOSBehavior',
      'setShowAnimationDelay',
      'setShowAnimationDuration',
    ),
  },
  CookieManager: { setCookie: async () => true },
  ReactNativeBlobUtil: {
    ...events,
    DocumentDir: '/files',
    CacheDir: '/cache',
    // Node's order of arguments: the error first, null for success. The size is a string, and
    // every path gets the same one.
    stat: (_path: string, tell: (error: null, status: object) => void) => tell(null, { size: '19247' }),
    ...silent('fetchBlob', 'fetchBlobForm'),
  },
  RNCImageCropPicker: silent('clean', 'cleanSingle', 'openCamera', 'openCropper', 'openPicker'),
  RNCNetInfo: {
    ...events,
    configure: nothing,
    // The phone is online throughout; a lost connection is not played.
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: {} }),
  },
  RNCSafeAreaContext: {},
  RNCWebViewModule: { isFileUploadSupported: async () => true },
  RNGestureHandlerModule: {
    install: () => true,
    ...silent(
      'attachGestureHandler',
      'createGestureHandler',
      'dropGestureHandler',
      'flushOperations',
      'handleClearJSResponder',
      'handleSetJSResponder',
      'updateGestureHandler',
    ),
  },
  RNGetRandomValues: { getRandomBase64: (length: number) => randomBytes(length).toString('base64') },
  RNPermissions: {
    // The two answers differ in form: an object with a status here, the bare status from
    // `request`.
    checkNotifications: async () => ({ status: 'granted', settings: {} }),
    request: async () => 'granted',
  },
  RNPhotoManipulator: {},
  RNSentry: {},
  RNSModule: {},
};

/** Most steps tell by a callback, their last argument, that they are done. */
const tellDone = (...args: unknown[]) => {
  const callback = args.at(-1);
  // The callback runs in a later turn, after the step itself has returned, and gets no arguments.
  // A step called without a callback does nothing.
  if (typeof callback === 'function') setTimeout(callback);
};
/**
 * All these steps share one function, so they succeed without a device and differ in name only.
 */
const cameras = Object.fromEntries(
  [
    'capturePicture',
    'closeSound',
    'createdFolder',
    'initSDKWithAppKey',
    'openSound',
    'removeFile',
    'searchRecordFileFromDevice',
    'seekPlayback',
    'setPlaybackRate',
    'setVideoLevel',
    'startLocalRecordWithPath',
    'startPlay',
    'startPlaybackFromDevice',
    'startVoiceTalk',
    'stopLocalRecord',
    'stopPlay',
    'stopPlayback',
    'stopVoiceTalk',
  ].map((name) => [name, tellDone]),
);

/** The brand's own modules. */
const brand = {
  AliyunPush: {
    ...events,
    getDeviceId: async () => 'push-id',
    // Null means that no notification opened the app; later ones come as events.
    getInitialMessage: async () => null,
    clearInitialMessage: nothing,
  },
  CameraModule: {},
  ExternalEventModule: { ...events, emitEventToNative: nothing },
  HikVision: cameras,
  HotUpdate: {
    ...events,
    // Null stands for no update, so the silent download and install have nothing to do.
    checkForUpdate: async () => null,
    getRunningLabel: async () => null,
    notifyAppReady: async () => undefined,
    ...silent('downloadUpdate', 'installUpdate'),
  },
  InitialPropsModule: { getPropsWithMethod: async () => undefined },
  nativeBridge: silent('asyncUploadFile', 'getMetaInfos', 'initSDK', 'verifyWith'),
  ScanQRCodeManager: events,
  UtilModule: {
    ...events,
    ...silent('appUpdateConfig', 'installApp', 'onCancelAppUpdate', 'onUpdate'),
  },
};

/** Modules that the packages look for and do without. */
const skipped = new Set([
  'EXDevLauncher',
  'ExpoGo',
  'ExpoObserve',
  'ExpoUpdates',
  'FrameRateLogger',
  'NativePerformanceCxx',
  'NativeUnimoduleProxy',
  'RNEdgeToEdge',
]);

/**
 * What differs from one phone to the next; the tables above are the same for all.
 */
interface Host {
  os: string;
  /** Whether it has the brand's own modules. */
  hasBrand: boolean;
  media: Media;
  /**
   * Sends an event with its detail to the app's listeners.
   */
  tell: (event: string, detail: object) => void;
}

/**
 * Later spreads win, so the order matters. The brand's empty `CameraModule` gives way to the
 * camera of `media`, and `nativeBridge` keeps its silent functions except `initSDK` and
 * `asyncUploadFile`, which the uploader replaces. Without the brand nothing is spread, yet its
 * names stay in `brand`, so `isOptional` still accepts their absence. `start` reports the place
 * once, through a timer, so that the event follows the call.
 */
export const nativeModules = ({ os, hasBrand, media, tell }: Host): Record<string, object> => ({
  ...(os === 'ios' ? ios : android),
  ...shared,
  ...packages,
  AMapGeolocation: { ...positioning, start: () => setTimeout(tell, 0, 'AMapGeolocation', place) },
  ...(hasBrand && {
    ...brand,
    CameraModule: { launchCamera: media.takePhoto },
    nativeBridge: { ...brand.nativeBridge, ...media.uploader },
  }),
});

/** Modules that an app starts without. */
export const isOptional = (name: string) => name in brand || skipped.has(name);
