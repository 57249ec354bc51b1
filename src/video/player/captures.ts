import { delay } from 'es-toolkit';
import { createStore } from 'zustand/vanilla';
import { HikVision } from '@/platform/cameraSdk';
import type { EZVideoType } from '@/platform/cameraSdk/types';
import type { Asset } from '@/platform/mediaDatabase/types';
import { queryClient } from '@/shell/queryClient';
import { folderNameOf, mediaLibrary } from '../useFiles';
import { notify } from './notify';
import { currentType, longestStop } from './streams';
import { _useVideoStatus as videoStatus } from './useVideoStatus';

const status = videoStatus.getState;

const { createMainDirectory, createFile, getAssets } = mediaLibrary;

/** Of the gallery's list, which is open over the player. */
export const galleryKey = ['deviceList'];

const reloadGallery = () => queryClient.invalidateQueries({ queryKey: galleryKey });

interface Recording {
  /** The stream it writes, which the tabs may have left by its end. */
  type: EZVideoType;
  filepath: string;
}

interface Recorder {
  /** Runs or is about to. */
  recording?: Recording;
  /** Those whose files the camera has not closed yet. */
  unfinished: readonly Recording[];
}

const recorder = createStore<Recorder>()(() => ({ unfinished: [] }));

const stopRecording = async (recording?: Recording) => {
  const stopped = HikVision.stopLocalRecord(recording?.type ?? currentType());
  // A camera that never answers must not hide what it has recorded.
  await Promise.race([stopped.catch((error) => console.log('结束录像失败', error)), delay(longestStop)]);
  recorder.setState(({ unfinished }) => ({ unfinished: unfinished.filter((each) => each !== recording) }));
  reloadGallery();
};

/** Ends a recording; tells the user that it is saved when `saved` is true. */
export const closeRecord = (saved?: boolean) => {
  const { recording } = recorder.getState();
  recorder.setState({ recording: undefined });
  stopRecording(recording);
  status().record(false);
  if (saved) notify('视频已保存至图库中');
};

export const openRecord = async () => {
  const { shop } = status();
  if (!shop || recorder.getState().recording) return;
  const recording = { type: currentType(), filepath: `/video_${Date.now()}.mp4` };
  recorder.setState(({ unfinished }) => ({ recording, unfinished: [...unfinished, recording] }));
  const isOpen = () => recorder.getState().recording === recording;
  const refuse = () => {
    if (!isOpen()) {
      reloadGallery();
      return;
    }
    closeRecord();
    notify('录像失败');
  };
  // The camera may begin only after the end was asked for.
  const begin = () => {
    if (!recorder.getState().recording) stopRecording(recording);
  };
  const item = { filepath: recording.filepath, type: 'video' } as const;
  await createMainDirectory(shop);
  const isBegun = await createFile({ item, shop, type: recording.type, onBegun: begin, onRefused: refuse });
  if (!isBegun) refuse();
  else if (isOpen()) status().record(true);
  // Ended before it had begun.
  else stopRecording(recording);
};

export const capture = async () => {
  const { shop } = status();
  if (!shop) return;
  const type = currentType();
  const item = { filepath: `/capture_${Date.now()}.jpg`, type: 'picture' } as const;
  await createMainDirectory(shop);
  const isTaken = await createFile({ item, shop, type });
  if (isTaken) reloadGallery();
  notify(isTaken ? '截图已保存在图库中' : '截图失败');
};

export const getLocalFileList = async () => {
  const { shop } = status();
  if (!shop?.name) return [];
  const { unfinished } = recorder.getState();
  // Nothing can be seen in a file that is still being written.
  const isFinished = ({ path }: Asset) => !unfinished.some(({ filepath }) => path.endsWith(filepath));
  return getAssets(folderNameOf(shop))
    .map(({ time, images }) => ({ time, images: images.filter(isFinished) }))
    .filter(({ images }) => images.length);
};
