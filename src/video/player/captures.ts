import { createStore } from 'zustand/vanilla';
import { HikVision } from '@/platform/cameraSdk';
import type { EZVideoType } from '@/platform/cameraSdk/types';
import { queryClient } from '@/shell/queryClient';
import { folderNameOf, mediaLibrary } from '../useFiles';
import { notify } from './notify';
import { currentType } from './streams';
import { _useVideoStatus as videoStatus } from './useVideoStatus';

const status = videoStatus.getState;

const { createMainDirectory, createFile, getAssets } = mediaLibrary;

/** Of the gallery's list, which is open over the player. */
export const galleryKey = ['deviceList'];

/** The recording that runs or is about to, and the stream it writes, which the tabs may have left by its end. */
const recorder = createStore<{ recording?: { type: EZVideoType } }>()(() => ({}));

const stopRecording = (type: EZVideoType) => {
  HikVision.stopLocalRecord(type).catch((error) => console.log('结束录像失败', error));
};

/** Ends a recording; tells the user that it is saved when `saved` is true. */
export const closeRecord = (saved?: boolean) => {
  const { recording } = recorder.getState();
  recorder.setState({ recording: undefined });
  stopRecording(recording?.type ?? currentType());
  status().record(false);
  if (saved) notify('视频已保存至图库中');
};

export const openRecord = async () => {
  const { shop } = status();
  if (!shop || recorder.getState().recording) return;
  const recording = { type: currentType() };
  recorder.setState({ recording });
  const isOpen = () => recorder.getState().recording === recording;
  const refuse = () => {
    if (!isOpen()) return;
    closeRecord();
    notify('录像失败');
  };
  // The camera may begin only after the end was asked for.
  const begin = () => {
    if (!recorder.getState().recording) stopRecording(recording.type);
  };
  const item = { filepath: `/video_${Date.now()}.mp4`, type: 'video' } as const;
  await createMainDirectory(shop);
  const isBegun = await createFile({ item, shop, type: recording.type, onBegun: begin, onRefused: refuse });
  if (!isBegun) refuse();
  else if (isOpen()) status().record(true);
  // Ended before it had begun.
  else stopRecording(recording.type);
};

export const capture = async () => {
  const { shop } = status();
  if (!shop) return;
  const type = currentType();
  const item = { filepath: `/capture_${Date.now()}.jpg`, type: 'picture' } as const;
  await createMainDirectory(shop);
  const isTaken = await createFile({ item, shop, type });
  if (isTaken) queryClient.invalidateQueries({ queryKey: galleryKey });
  notify(isTaken ? '截图已保存在图库中' : '截图失败');
};

export const getLocalFileList = async () => {
  const { shop } = status();
  return shop?.name ? getAssets(folderNameOf(shop)) : [];
};
