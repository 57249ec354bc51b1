import { View } from 'react-native';
import { orientation } from '@/platform/orientation';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { Left } from '@/ui/icons/arrows';
import {
  Fullscreen,
  Mute,
  NonFullScreen,
  Pause,
  Play as PlayIcon,
  Sound as SoundIcon,
} from '@/ui/icons/player';
import { notify } from '../notify';
import { startAt } from '../startAt';
import { useEvents } from '../useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from '../useVideoStatus';
import { Control, Icon } from './Control';

/** The controls of the picture itself. */

export function Play() {
  const { stopVideo, playVideo, stopPlayback, playLocalRecord, closeRecord, closeTalk } = useEvents();
  const isPlaying = useVideoStatus((status) => status.isPlaying);

  const press = () => {
    const { tab, device, isRecordFile, isRecording, isTalking, playBackItem, time, play, pause } =
      useVideoStatus.getState();
    if (isRecordFile) return notify('无回放文件，无法播放', 2000);
    if (!device) return notify('请选择设备后再操作', 2000);
    if (isPlaying) {
      if (isTalking) closeTalk();
      pause();
      if (tab === TabType.LIVE) stopVideo();
      else stopPlayback();
      closeRecord(isRecording);
    } else if (tab === TabType.LIVE) {
      play();
      stopVideo();
      playVideo(device);
    } else if (playBackItem) playLocalRecord(startAt(playBackItem, time));
  };

  const Drawing = isPlaying ? Pause : PlayIcon;
  return (
    <Control label={isPlaying ? '暂停' : '播放'} callback={press}>
      <Icon>
        <Drawing width={28} height={28} />
      </Icon>
    </Control>
  );
}

export function Sound() {
  const { playSound, closeSound } = useEvents();
  const isPlaying = useVideoStatus((status) => status.isPlaying);
  const isSounding = useVideoStatus((status) => status.isSounding);
  const Drawing = isSounding ? SoundIcon : Mute;
  return (
    <Control
      label={isSounding ? '关闭声音' : '打开声音'}
      disabled={!isPlaying}
      callback={isSounding ? closeSound : playSound}
    >
      <Icon>
        <Drawing color={isPlaying ? '#ffffff' : '#ffffff80'} />
      </Icon>
    </Control>
  );
}

export function Quality() {
  const { closeRecord } = useEvents();
  const isPlaying = useVideoStatus((status) => status.isPlaying);
  const name = useVideoStatus((status) => status.videoQualityName);
  const setShowQuality = useVideoStatus((status) => status.setShowQuality);
  const press = () => {
    closeRecord();
    setShowQuality(true);
  };
  return (
    <Control label="画质" disabled={!isPlaying} callback={press}>
      <View
        className={cn(
          'h-5 w-9 items-center justify-center rounded border-2',
          isPlaying ? 'border-white' : 'border-white/50',
        )}
      >
        <Text
          numberOfLines={1}
          className={cn('text-[10px] font-bold leading-3', isPlaying ? 'text-white' : 'text-white/50')}
        >
          {name}
        </Text>
      </View>
    </Control>
  );
}

/** Has the picture fill the screen or not, and turns the phone with it; a second tap in one moment changes nothing. */
export const turnFullScreen = (isWanted: boolean) => {
  const { isFullScreen, fullScreen } = useVideoStatus.getState();
  if (isFullScreen !== isWanted) fullScreen();
  if (isWanted) orientation.lockLandscape();
  else orientation.lockPortrait();
};

export function FullScreen() {
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  const Drawing = isFullScreen ? NonFullScreen : Fullscreen;
  return (
    <Control label={isFullScreen ? '退出全屏' : '全屏'} callback={() => turnFullScreen(!isFullScreen)}>
      <Icon>
        <Drawing />
      </Icon>
    </Control>
  );
}

export function Back() {
  return (
    <Control label="返回" callback={() => turnFullScreen(false)}>
      <Icon>
        <Left color="#fff" />
      </Icon>
    </Control>
  );
}
