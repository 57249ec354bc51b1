/*
 * Turns the native `HikVision` module into the promises of `CameraSdk`, and gives the view on
 * which its streams are drawn. Steps that report by callback go through `done`; the others pass on
 * the module's own answer. Because the two platforms take different argument lists, `ofStream` and
 * `onSurface` spread either one argument or none into a call. On an iPhone the view's tag reaches
 * the caller through `onSurfaceViewCreated`, and the caller hands it back when it starts a stream.
 */
import { useEffect, useRef } from 'react';
import { findNodeHandle, NativeModules, requireNativeComponent, View, type ViewProps } from 'react-native';
import { phone } from '../phone';
import { announceSurface } from './announceSurface';
import type { CameraSdk, EZVideoType, VideoSurfaceProps } from './types';

const { HikVision: sdk } = NativeModules;

/** Waits for the callback by which most steps tell that they are done. */
const done = (call: (callback: () => void) => void) => new Promise<void>((resolve) => call(() => resolve()));

/** Only Android asks which of the streams is meant. */
const ofStream = (type: EZVideoType) => (phone.os === 'android' ? [type] : []);
/** Only an iPhone asks where to draw. */
const onSurface = (tag?: number) => (phone.os === 'ios' ? [tag] : []);

export const HikVision: CameraSdk = {
  initSDKWithAppKey: (appKey, token) => done((callback) => sdk.initSDKWithAppKey(appKey, token, callback)),
  // With tag 7, an iPhone gets 7 as a last argument; Android gets one argument fewer, not an
  // undefined one.
  startPlay: async ({ deviceSerial, channelNo }, tag) =>
    sdk.startPlay(deviceSerial, channelNo, '', ...onSurface(tag)),
  stopPlay: () => done((callback) => sdk.stopPlay(callback)),
  openSound: (type) => done((callback) => sdk.openSound(...ofStream(type), callback)),
  closeSound: (type) => done((callback) => sdk.closeSound(...ofStream(type), callback)),
  setVideoLevel: async (level) => sdk.setVideoLevel(level),
  startVoiceTalk: () => done((callback) => sdk.startVoiceTalk(callback)),
  stopVoiceTalk: () => done((callback) => sdk.stopVoiceTalk(callback)),
  searchRecordFileFromDevice: async ({ deviceSerial, channelNo }, { beginTime, endTime }, tag) =>
    sdk.searchRecordFileFromDevice(deviceSerial, channelNo, '', beginTime, endTime, ...onSurface(tag)),
  // Only an iPhone is told the camera again; Android gets the item alone.
  startPlaybackFromDevice: async (item, { deviceSerial, channelNo }) =>
    sdk.startPlaybackFromDevice(item, ...(phone.os === 'ios' ? [deviceSerial, channelNo] : [])),
  stopPlayback: () => done((callback) => sdk.stopPlayback(callback)),
  seekPlayback: async (time) => sdk.seekPlayback(time),
  setPlaybackRate: (rate) => done((callback) => sdk.setPlaybackRate(rate, callback)),
  startLocalRecordWithPath: async (type, path) => sdk.startLocalRecordWithPath(...ofStream(type), path),
  stopLocalRecord: (type) => done((callback) => sdk.stopLocalRecord(...ofStream(type), callback)),
  // The path comes first here, unlike in `startLocalRecordWithPath`, and what follows differs: the
  // stream on Android, a fixed number elsewhere.
  capturePicture: async (type, path) => sdk.capturePicture(path, phone.os === 'android' ? type : 80),
  createdFolder: async (name) => sdk.createdFolder(name),
  removeFile: async (path) => sdk.removeFile(path),
};

interface NativeProps extends ViewProps {
  onSurfaceViewCreated: () => void;
  onSurfaceViewDestroyed: () => void;
}

/**
 * This view reports its own coming and going. The wrappers in `VideoSurfaceView` drop the event,
 * so that no listener takes it for a tag.
 */
const AndroidSurface = requireNativeComponent<NativeProps>('VideoSurfaceView');

/** An iPhone keeps the view in the background, where its streams would go on unseen: it counts as gone meanwhile. */
function IphoneSurface(props: VideoSurfaceProps) {
  const view = useRef<View>(null);
  // Holds the props of the first render: the effect runs once, so listeners passed later are not
  // called.
  const listeners = useRef(props);
  useEffect(() => {
    const tag = findNodeHandle(view.current);
    return tag ? announceSurface(listeners.current, tag) : undefined;
  }, []);
  // React Native may leave out a view that draws nothing itself; `collapsable={false}` keeps it,
  // so that there is a handle to find.
  return <View ref={view} collapsable={false} style={props.style} />;
}

/** Where the streams are shown. */
export const VideoSurfaceView = (props: VideoSurfaceProps) =>
  phone.os === 'ios' ? (
    <IphoneSurface {...props} />
  ) : (
    <AndroidSurface
      style={props.style}
      onSurfaceViewCreated={() => props.onSurfaceViewCreated()}
      onSurfaceViewDestroyed={() => props.onSurfaceViewDestroyed()}
    />
  );
