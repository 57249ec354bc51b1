import type { ViewProps } from 'react-native';

/** What a stream shows; the host's module takes these numbers. */
export const EZVideoType = {
  /** The camera's live picture. */
  VIDEO: 1,
  /** A recording from the camera's own storage. */
  VIDEO_BACK: 2,
} as const;
export type EZVideoType = (typeof EZVideoType)[keyof typeof EZVideoType];

export const EZVideoLevel = {
  VIDEO_LEVEL_FLUNET: 0,
  VIDEO_LEVEL_BALANCED: 1,
  VIDEO_LEVEL_HD: 2,
  VIDEO_LEVEL_SUPERCLEAR: 3,
} as const;

/** Where the service finds a camera. */
export interface CameraAddress {
  deviceSerial: string;
  channelNo: number | string;
}

export interface VideoQuality {
  /** One of `EZVideoLevel`. */
  videoLevel: number;
  videoQualityName: string;
}

export interface StartResult {
  level: number;
  levels: VideoQuality[];
  /** 1 when the user can talk to the shop through the camera. */
  isSupportTalk: number;
}

/** A recording on the camera's storage, as the camera describes it; its times are "YYYY-MM-DD HH:mm:ss". */
export interface RecordFileItem {
  startTime: string;
  endTime: string;
  [member: string]: unknown;
}

export interface Period {
  beginTime: string;
  endTime: string;
}

/**
 * The cloud cameras. One live picture and one recording can run at a time, on the surface that stands. Each answer
 * comes once the step is done; `tag` is the iPhone's handle of the surface.
 */
export interface CameraSdk {
  initSDKWithAppKey(appKey: string, token: string): Promise<void>;
  /** Rejects with the error code as its message. */
  startPlay(camera: CameraAddress, tag?: number): Promise<StartResult | undefined>;
  stopPlay(): Promise<void>;
  openSound(type: EZVideoType): Promise<void>;
  closeSound(type: EZVideoType): Promise<void>;
  /** Tells whether the camera took the level. */
  setVideoLevel(level: number): Promise<boolean>;
  startVoiceTalk(): Promise<void>;
  stopVoiceTalk(): Promise<void>;
  searchRecordFileFromDevice(camera: CameraAddress, period: Period, tag?: number): Promise<RecordFileItem[]>;
  /** Plays from the item's `startTime` on; rejects with the error code as its message. */
  startPlaybackFromDevice(item: RecordFileItem, camera: CameraAddress): Promise<void>;
  stopPlayback(): Promise<void>;
  /** Takes "YYYY-MM-DD HH:mm:ss". */
  seekPlayback(time: string): Promise<void>;
  /** Takes a code on Android, the multiple on an iPhone. */
  setPlaybackRate(rate: string): Promise<void>;
  /** Writes the stream to an MP4 file until `stopLocalRecord`. */
  startLocalRecordWithPath(type: EZVideoType, path: string): Promise<void>;
  stopLocalRecord(type: EZVideoType): Promise<void>;
  /** Writes a JPEG file. */
  capturePicture(type: EZVideoType, path: string): Promise<void>;
  /** The path of a folder in the app's media storage, made where it is missing. */
  createdFolder(name: string): Promise<string>;
  removeFile(path: string): Promise<void>;
}

export interface VideoSurfaceProps extends Pick<ViewProps, 'style'> {
  /** A stream may start from now on. */
  onSurfaceViewCreated(tag?: number): void;
  /** The streams must stop. */
  onSurfaceViewDestroyed(): void;
}
