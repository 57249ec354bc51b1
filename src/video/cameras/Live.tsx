/*
 * Lists the cameras of one shop and turns a choice of camera, tab, day or time into playing. The
 * choice lives in the store behind `useVideoStatus`, which the player also reads, so this
 * component mostly writes there and reacts to it. A new device or tab runs the second effect,
 * which starts either the live picture or a search for recordings. The day bar, calendar and time
 * sheet all go through `playFrom`, which searches without changing the device.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useEvents } from '../player/useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';
import { type CameraChannel, useShopVideo } from '../queries';
import { Calendar } from '../ruler/Calendar';
import { TimeSelect } from '../ruler/TimeSelect';
import { useTrackerSession } from '../tracker/useTrackerSession';
import { CameraList, type IconType } from './CameraList';
import { DayBar } from './DayBar';
import { usePlaybackSearch } from './usePlaybackSearch';

interface LiveProps {
  /** The shop's id on the camera platform. */
  shopId: string;
  type: IconType;
  tab: TabType;
}

/** The cameras of a shop; shows the chosen one live, or what it has recorded. */
export function Live({ shopId, type, tab }: LiveProps) {
  const { playVideo, stopVideo, stopPlayback, closeRecord, closeTalk } = useEvents();
  const { endRecord } = useTrackerSession();
  const { onPlayback, cancel } = usePlaybackSearch();
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  const device = useVideoStatus((status) => status.device);
  const time = useVideoStatus((status) => status.time);
  const showTime = useVideoStatus((status) => status.showTime);
  const hasSurface = useVideoStatus((status) => status.hasSurface);
  const { data, isPending, isFetching, refetch } = useShopVideo({
    queryKey: ['cameras', shopId],
    params: { hikvisionStoreId: shopId, pageSize: 50 },
  });

  // The stored device may belong to a shop seen before, so it is looked up by `channelId` in the
  // new list and replaced by the first camera when it isn't there. A list that is still loading or
  // is empty leaves the device alone.
  useEffect(() => {
    const status = useVideoStatus.getState();
    const isListed = data?.some(({ channelId }) => channelId === status.device?.channelId);
    if (data?.[0] && !isListed) status.setDevice(data[0]);
  }, [data]);

  // The surface itself goes on with a recording when it is back.
  const canShowLive = tab === TabType.LIVE && hasSurface;
  // On the playback tab the cleanup is `cancel`, so a change of camera or tab drops a search that
  // is still waiting or under way before the next one begins. Without it a late answer for the old
  // camera could start playing.
  useEffect(() => {
    if (tab === TabType.PLAYBACK) {
      onPlayback();
      return cancel;
    }
    // The flag stands for "no recording found", and its notice covers the picture. A fruitless
    // search would otherwise keep hiding the live view.
    useVideoStatus.getState().setIsRecordFile(false);
    if (device && canShowLive) playVideo(device);
  }, [device, tab, canShowLive, onPlayback, cancel, playVideo]);

  // The state is read from the store at the moment of the press. Recording and talking are ended
  // before the picture they belong to is stopped.
  const onSelected = usePersistFn((camera: CameraChannel) => {
    const { isRecording, isPlaying, isTalking, setIsRecordFile, setDevice } = useVideoStatus.getState();
    if (isRecording) endRecord();
    // Also while the picture is being started anew.
    if (isTalking) closeTalk();
    // Both stops are called, whichever of the two kinds of picture is running. Pressing the camera
    // that is playing therefore just stops it, as the check below ends the handler there.
    if (isPlaying) {
      closeRecord();
      stopVideo();
      stopPlayback();
    }
    // Each reading of the list makes new records of the same cameras.
    if (camera.channelId === device?.channelId) return;
    setIsRecordFile(false);
    // Nothing is started here: the new device makes the effect above run, and that plays live or
    // searches according to the tab.
    setDevice(camera);
  });

  // `setTime` has to come before `onPlayback`, because the search reads the time from the store
  // when its answer arrives, to know where to start. Without `day` the search stays on the day it
  // used last, which is what a mere change of the hour needs.
  const playFrom = (next: typeof time, day?: typeof time) => {
    const { isRecording, setTime } = useVideoStatus.getState();
    closeRecord(isRecording);
    setTime(next);
    onPlayback(day);
  };
  const onChangeDay = (direction: 'add' | 'subtract') => {
    // Dayjs values are immutable, so `time` itself stays as it was. The hour is kept: one day back
    // from 1 May 08:00 gives 30 April 08:00.
    const next = time[direction](1, 'day');
    playFrom(next, next);
  };
  const openCalendar = () => {
    closeRecord();
    setCalendarOpen(true);
  };

  const cameras = () => {
    if (isPending) {
      return (
        <View className="items-center p-8">
          <LoadingView />
        </View>
      );
    }
    // Reached only when loading has ended without data. An empty list is an answer too and gets
    // its own text below, without a reload.
    if (!data) return <LoadFailure reason="摄像头加载失败" isLoading={isFetching} onReload={refetch} />;
    if (!data.length) {
      return (
        <Text className="px-6 py-10 text-center text-sm text-hint">暂未绑定摄像头，请绑定后再次尝试。</Text>
      );
    }
    return <CameraList cameras={data} type={type} onSelected={onSelected} />;
  };

  return (
    <ScrollView className="flex-1" contentContainerClassName="grow">
      {tab === TabType.PLAYBACK && <DayBar onChangeDay={onChangeDay} onOpen={openCalendar} />}
      {cameras()}
      <Calendar
        open={isCalendarOpen}
        value={time}
        onCanceled={() => setCalendarOpen(false)}
        onCompleted={(day) => playFrom(day, day)}
      />
      <TimeSelect
        open={showTime}
        value={time}
        onCanceled={() => useVideoStatus.getState().setShowTime(false)}
        onCompleted={({ hours, minutes, seconds }) =>
          playFrom(time.hour(hours).minute(minutes).second(seconds))
        }
      />
    </ScrollView>
  );
}
