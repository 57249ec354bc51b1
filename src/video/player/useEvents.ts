import dayjs from 'dayjs';
import { HikVision } from '@/platform/cameraSdk';
import type { Period } from '@/platform/cameraSdk/types';
import { capture, closeRecord, getLocalFileList, openRecord } from './captures';
import { notify } from './notify';
import {
  closeSound,
  closeTalk,
  playLocalRecord,
  playSound,
  playVideo,
  seekPlayback,
  setPlaybackRate,
  stopPlayback,
  stopVideo,
  watchStream,
} from './streams';
import { openTalk } from './talk';
import { TabType, _useVideoStatus as videoStatus } from './useVideoStatus';

const status = videoStatus.getState;

const changeQuality = async (level: number, label: string) => {
  const isSame = watchStream();
  try {
    const isTaken = await HikVision.setVideoLevel(level);
    if (!isSame()) return;
    const { tab, device, changeVideoQuality } = status();
    if (tab === TabType.LIVE) {
      stopVideo();
      if (device) playVideo(device);
    }
    if (isTaken) changeVideoQuality(level, label);
    else notify('不支持切换');
  } catch (error) {
    console.log('切换画质失败', error);
  }
};

/** The recordings of the chosen camera that fall into a period. */
const searchRecordFileFromDevice = async (period: Period) => {
  const { device, tag } = status();
  return device ? HikVision.searchRecordFileFromDevice(device, period, tag) : [];
};

/** Ends everything that runs, for a screen that closes or goes on to another shop. */
const clearStatus = () => {
  const {
    setTab,
    setIsRecordFile,
    setDevice,
    setTime,
    record,
    setShowGallery,
    setShowTime,
    setShowQuality,
    setIsRate,
  } = status();
  setTab(TabType.LIVE);
  stopVideo();
  setIsRecordFile(false);
  setDevice(undefined);
  closeRecord();
  setTime(dayjs());
  closeTalk();
  record(false);
  stopPlayback();
  setShowGallery(false);
  setShowTime(false);
  setShowQuality(false);
  setIsRate(false);
};

export const player = {
  playVideo,
  stopVideo,
  playSound,
  closeSound,
  openRecord,
  closeRecord,
  capture,
  changeQuality,
  openTalk,
  closeTalk,
  searchRecordFileFromDevice,
  playLocalRecord,
  stopPlayback,
  seekPlayback,
  setPlaybackRate,
  getLocalFileList,
  clearStatus,
};

/**
 * What can be done with the camera on view. The calls work on what `_useVideoStatus` holds at that moment and change
 * it once the camera has answered; an answer that comes after the user has gone on changes nothing.
 */
export const useEvents = () => player;
