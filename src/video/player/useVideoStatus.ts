import dayjs, { type Dayjs } from 'dayjs';
import { create } from 'zustand';
import {
  EZVideoLevel,
  type RecordFileItem,
  type StartResult,
  type VideoQuality,
} from '@/platform/cameraSdk/types';
import { onLoginEnd } from '@/shell/loginEnd';
import type { CameraChannel } from '../queries';
import type { CapturedShop } from '../useFiles';

export enum TabType {
  LIVE = 0,
  PLAYBACK = 1,
}

interface VideoValues {
  level: number;
  videoQualityName: string;
  levels: VideoQuality[];
  isSupportTalk: number;
  /** A live picture or a recording runs. */
  isPlaying: boolean;
  isSounding: boolean;
  isTalking: boolean;
  /** The picture is being written to a file. */
  isRecording: boolean;
  isFullScreen: boolean;
  /** How many times the normal pace a recording runs. */
  rate: number;
  /** The iPhone's handle of the surface. */
  tag?: number;
  /** There is something to play on. */
  hasSurface: boolean;
  tab: TabType;
  /** The rate sheet is open, as are the next ones with their flags. */
  isRate: boolean;
  showTime: boolean;
  showQuality: boolean;
  showGallery: boolean;
  /** From where a recording plays. */
  time: Dayjs;
  shop?: CapturedShop;
  device?: CameraChannel;
  playBackItem?: RecordFileItem;
  /** The chosen day has no recording. */
  isRecordFile?: boolean;
  /** Why the last start failed. */
  errorCode?: string;
}

interface VideoStatus extends VideoValues {
  setIsRecordFile(isRecordFile: boolean): void;
  setPlayBackItem(playBackItem?: RecordFileItem): void;
  setTime(time: Dayjs): void;
  setShowTime(showTime: boolean): void;
  setIsRate(isRate: boolean): void;
  setShowGallery(showGallery: boolean): void;
  setVideoTag(tag?: number): void;
  setHasSurface(hasSurface: boolean): void;
  setTab(tab: TabType): void;
  setShowQuality(showQuality: boolean): void;
  setShop(shop?: CapturedShop): void;
  setDevice(device?: CameraChannel): void;
  setErrorCode(errorCode?: string): void;
  play(): void;
  pause(): void;
  sound(isSounding: boolean): void;
  talk(isTalking: boolean): void;
  record(isRecording: boolean): void;
  /** Enters or leaves the full screen. */
  fullScreen(): void;
  changeVideoQuality(level: number, videoQualityName: string): void;
  changeRale(rate: number): void;
  setDefaultParams(result: StartResult): void;
}

const levels: VideoQuality[] = [
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_FLUNET, videoQualityName: '流畅' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_BALANCED, videoQualityName: '均衡' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_HD, videoQualityName: '高清' },
  { videoLevel: EZVideoLevel.VIDEO_LEVEL_SUPERCLEAR, videoQualityName: '超清' },
];

/** The one camera player of the app. Its operations are in `useEvents`; they outlive the screen, as this does. */
export const _useVideoStatus = create<VideoStatus>()((set) => ({
  level: 0,
  videoQualityName: '标清',
  levels,
  isSupportTalk: 0,
  isPlaying: false,
  isSounding: false,
  isTalking: false,
  isRecording: false,
  isFullScreen: false,
  rate: 1,
  tag: undefined,
  hasSurface: false,
  tab: TabType.LIVE,
  isRate: false,
  showTime: false,
  showQuality: false,
  showGallery: false,
  time: dayjs(),
  shop: undefined,
  device: undefined,
  playBackItem: undefined,
  isRecordFile: undefined,
  errorCode: undefined,

  setIsRecordFile: (isRecordFile) => set({ isRecordFile }),
  setPlayBackItem: (playBackItem) => set({ playBackItem }),
  setTime: (time) => set({ time }),
  setShowTime: (showTime) => set({ showTime }),
  setIsRate: (isRate) => set({ isRate }),
  setShowGallery: (showGallery) => set({ showGallery }),
  setVideoTag: (tag) => set({ tag }),
  setHasSurface: (hasSurface) => set({ hasSurface }),
  setTab: (tab) => set({ tab }),
  setShowQuality: (showQuality) => set({ showQuality }),
  setShop: (shop) => set({ shop }),
  setDevice: (device) => set({ device }),
  setErrorCode: (errorCode) => set({ errorCode }),
  play: () => set({ isPlaying: true }),
  pause: () => set({ isPlaying: false }),
  sound: (isSounding) => set({ isSounding }),
  talk: (isTalking) => set({ isTalking }),
  record: (isRecording) => set({ isRecording }),
  // The panel of the qualities would come back as a sheet.
  fullScreen: () => set(({ isFullScreen }) => ({ isFullScreen: !isFullScreen, showQuality: false })),
  changeVideoQuality: (level, videoQualityName) => set({ level, videoQualityName }),
  changeRale: (rate) => set({ rate }),
  setDefaultParams: (result) =>
    set((state) => ({
      isSupportTalk: result.isSupportTalk,
      levels: result.levels.length ? result.levels : state.levels,
    })),
}));
onLoginEnd(() => _useVideoStatus.setState({ ..._useVideoStatus.getInitialState(), time: dayjs() }, true));
