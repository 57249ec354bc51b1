import { create } from 'zustand';
import { onLoginEnd } from '@/shell/loginEnd';
import type { TabType } from '../player/useVideoStatus';
import type { CameraChannel, VideoOperation } from '../queries';

export type ReportedOperation = Omit<VideoOperation, 'sessionId'>;

interface TrackerValues {
  isBackground: boolean;
  /** Of the heartbeat. */
  timer?: ReturnType<typeof setInterval>;
  /** The shop that is being watched. */
  shopId?: string;
  sessionId?: string;
  /** The sessions that are being opened, by shop. */
  pendingSessions: Record<string, Promise<string> | undefined>;
  /** What was reported while no shop was watched. */
  tempOperationList: ReportedOperation[];
  /** The camera on view. */
  device?: CameraChannel;
  /** Where the recording stands that is being played, in milliseconds since 1970, as all times here. */
  playbackTime: number;
  recordStartParams?: { device?: CameraChannel; startTime: number; operationTime: number };
  tab?: TabType;
}

interface TrackerSession extends TrackerValues {
  setAnyValue<Field extends keyof TrackerValues>(field: Field, value: TrackerValues[Field]): void;
  setTab(tab?: TabType): void;
  setDevice(device?: CameraChannel): void;
  setPlaybackTime(playbackTime: number): void;
}

export const _useTrackerSessionStore = create<TrackerSession>()((set) => ({
  isBackground: false,
  timer: undefined,
  shopId: undefined,
  sessionId: '',
  pendingSessions: {},
  tempOperationList: [],
  device: undefined,
  playbackTime: 0,
  recordStartParams: undefined,
  tab: undefined,
  setAnyValue: (field, value) => set({ [field]: value }),
  setTab: (tab) => set({ tab }),
  setDevice: (device) => set({ device }),
  setPlaybackTime: (playbackTime) => set({ playbackTime }),
}));

onLoginEnd(() => {
  clearInterval(_useTrackerSessionStore.getState().timer);
  _useTrackerSessionStore.setState(_useTrackerSessionStore.getInitialState(), true);
});
