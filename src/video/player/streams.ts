import { delay } from 'es-toolkit';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { HikVision } from '@/platform/cameraSdk';
import { EZVideoType, type RecordFileItem } from '@/platform/cameraSdk/types';
import { phone } from '@/platform/phone';
import { errorText } from '@/ui/errorText';
import type { CameraChannel } from '../queries';
import { TabType, _useVideoStatus as videoStatus } from './useVideoStatus';

/** How long the end of a stream, or of a recording, is waited for, in milliseconds. */
export const longestStop = 2000;

interface Start {
  type: EZVideoType;
}

interface Streams {
  /** The latest start, from the call until its stream is stopped. An answer to any other comes too late. */
  current?: Start;
  /** Settles when every stop so far is done, or was given up. */
  stopped: Promise<unknown>;
  /** The latest switch of the sound: only its end counts. */
  soundSwitch?: object;
}

const streams = createStore<Streams>()(() => ({ stopped: Promise.resolve() }));

/** Whether a picture is still to come: the camera starts, or looks for what it has recorded. */
export const useIsStarting = () => {
  const isStarted = useStore(streams, ({ current }) => !!current);
  return videoStatus(({ isPlaying, tab, device, playBackItem, isRecordFile }) => {
    const isSearching = tab === TabType.PLAYBACK && !!device && !playBackItem && !isRecordFile;
    return !isPlaying && (isStarted || isSearching);
  });
};

const status = videoStatus.getState;

/** The stream that the current tab shows. */
export const currentType = () => (status().tab === TabType.LIVE ? EZVideoType.VIDEO : EZVideoType.VIDEO_BACK);

/** Tells later whether the same stream still runs, or is still being started. */
export const watchStream = () => {
  const { current } = streams.getState();
  return () => current !== undefined && streams.getState().current === current;
};

const log = (error: unknown) => console.log('视频操作失败', error);

const switchSound = async (isOn: boolean) => {
  const soundSwitch = {};
  streams.setState({ soundSwitch });
  try {
    const type = currentType();
    await (isOn ? HikVision.openSound(type) : HikVision.closeSound(type));
    if (streams.getState().soundSwitch === soundSwitch) status().sound(isOn);
  } catch (error) {
    log(error);
  }
};

export const playSound = () => switchSound(true);
export const closeSound = () => switchSound(false);

export const closeTalk = () => {
  status().talk(false);
  HikVision.stopVoiceTalk().catch(log);
};

/** Has the SDK end what it shows; `then` runs before any later start. */
const end = (type: EZVideoType, then?: () => void) => {
  const ended = type === EZVideoType.VIDEO ? HikVision.stopPlay() : HikVision.stopPlayback();
  const stopped = Promise.race([ended.catch(log), delay(longestStop)]).then(then);
  streams.setState(({ stopped: before }) => ({ stopped: Promise.all([before, stopped]) }));
};

export const stopVideo = () => {
  streams.setState({ current: undefined });
  end(EZVideoType.VIDEO, () => {
    status().pause();
    closeSound();
  });
};

export const stopPlayback = () => {
  streams.setState({ current: undefined });
  end(EZVideoType.VIDEO_BACK, () => status().pause());
};

/**
 * Starts a stream once the one before it has ended. Answers with nothing when the start no longer counts by the time
 * it is done: the user has left, paused or chosen something else.
 */
const start = async <Answer>(type: EZVideoType, ask: () => Promise<Answer>) => {
  const before = streams.getState().current;
  if (before?.type === EZVideoType.VIDEO) stopVideo();
  if (before?.type === EZVideoType.VIDEO_BACK) stopPlayback();
  const mine: Start = { type };
  streams.setState({ current: mine });
  const counts = () => streams.getState().current === mine;
  await streams.getState().stopped;
  if (!counts()) return undefined;
  try {
    const answer = await ask();
    if (counts()) return { answer };
    // The stop went out before there was anything to stop. A start that followed has taken its place.
    if (streams.getState().current?.type !== type) end(type);
  } catch (error) {
    if (counts()) return { error };
    log(error);
  }
  return undefined;
};

export const playVideo = async (device: CameraChannel) => {
  const { hasSurface, tag } = status();
  if (!hasSurface) {
    console.log('未获取到视频标签');
    return;
  }
  const started = await start(EZVideoType.VIDEO, () => HikVision.startPlay(device, tag));
  if (!started) return;
  if ('error' in started) {
    streams.setState({ current: undefined });
    if (status().isTalking) closeTalk();
    status().setErrorCode(errorText(started.error));
    return;
  }
  const { isTalking, play, changeVideoQuality, setDefaultParams, setErrorCode } = status();
  play();
  // A talk goes on while the quality changes, and the shop stays silent until it ends.
  if (!isTalking) playSound();
  const result = started.answer;
  if (result) {
    if (phone.os === 'android') {
      const quality = result.levels.find(({ videoLevel }) => videoLevel === result.level);
      changeVideoQuality(quality?.videoLevel ?? 0, quality?.videoQualityName ?? '');
    }
    setDefaultParams(result);
  }
  setErrorCode(undefined);
};

/** Plays a recording from its `startTime` on. While another one plays, both end. */
export const playLocalRecord = async (item: RecordFileItem) => {
  const { device, hasSurface, isPlaying } = status();
  if (!device || !hasSurface) return;
  if (isPlaying && streams.getState().current) {
    stopPlayback();
    return;
  }
  const started = await start(EZVideoType.VIDEO_BACK, () => HikVision.startPlaybackFromDevice(item, device));
  if (!started) return;
  if ('error' in started) {
    stopPlayback();
    status().setErrorCode(errorText(started.error));
    return;
  }
  const { play, changeRale, setErrorCode } = status();
  play();
  playSound();
  changeRale(1);
  setErrorCode(undefined);
};

export const seekPlayback = async (time: string) => {
  const isSame = watchStream();
  HikVision.seekPlayback(time).catch(log);
  await delay(1000);
  if (isSame()) playSound();
};

export const setPlaybackRate = (rate: string) => {
  HikVision.setPlaybackRate(rate).catch(log);
};
