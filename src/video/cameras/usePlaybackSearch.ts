import type { Dayjs } from 'dayjs';
import { useCallback, useEffect, useRef } from 'react';
import { startAt } from '../player/startAt';
import { useEvents } from '../player/useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';

/** Lets the user step through the days before the camera is asked, in milliseconds. */
const pause = 1000;

/**
 * Plays what the chosen camera has recorded on a day, from the chosen time on. Only the latest call counts, and only
 * until `cancel`.
 */
export const usePlaybackSearch = () => {
  const { stopVideo, stopPlayback, closeSound, searchRecordFileFromDevice, playLocalRecord } = useEvents();
  const day = useRef<Dayjs>(useVideoStatus.getState().time);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef<object>(undefined);

  const cancel = useCallback(() => {
    clearTimeout(timer.current);
    latest.current = undefined;
  }, []);
  useEffect(() => cancel, [cancel]);

  const search = useCallback(async () => {
    const mine = {};
    latest.current = mine;
    const date = day.current.format('YYYY-MM-DD');
    const found = await searchRecordFileFromDevice({
      beginTime: `${date} 00:00:00`,
      endTime: `${date} 23:59:59`,
    }).catch((error) => {
      console.log('查询录像失败', error);
      return undefined;
    });
    const { tab, time, setIsRecordFile, setPlayBackItem } = useVideoStatus.getState();
    if (latest.current !== mine || tab !== TabType.PLAYBACK) return;
    const item = found?.at(-1);
    setIsRecordFile(!item);
    if (!found) stopPlayback();
    if (!item) return;
    setPlayBackItem(item);
    playLocalRecord(startAt(item, time));
  }, [searchRecordFileFromDevice, playLocalRecord, stopPlayback]);

  /** Searches the day given, else the one searched last. */
  const onPlayback = useCallback(
    (nextDay = day.current) => {
      day.current = nextDay;
      cancel();
      const status = useVideoStatus.getState();
      status.pause();
      status.setPlayBackItem(undefined);
      stopVideo();
      stopPlayback();
      closeSound();
      timer.current = setTimeout(search, pause);
    },
    [cancel, search, stopVideo, stopPlayback, closeSound],
  );

  return { onPlayback, cancel };
};
