/*
 * Puts the camera picture together with its notices, toolbars, time ruler and sheets. The parts
 * share their state through `useVideoStatus` and act through `useEvents`, so little is passed
 * between them. `VideoPlayer` decides on the layout from the full-screen flag and the tab, and
 * keeps the navigator's header and gesture in step with it. Leaving the screen also leaves full
 * screen.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useLayoutEffect } from 'react';
import { Pressable, View } from 'react-native';
import { useBackCloses } from '@/shell/hooks/useBackCloses';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { useInsets } from '@/ui/hooks/useInsets';
import { TimeRuler } from '../ruler/TimeRuler';
import { turnFullScreen } from './controls/playing';
import { Timer } from './controls/Timer';
import { FullScreenToolBar, StackToolBar, ToolBar } from './controls/toolBars';
import { playerMessage } from './playerMessage';
import { Rate } from './sheets/Rate';
import { VideoQuality } from './sheets/VideoQuality';
import { sdkTime } from './startAt';
import { useIsStarting } from './streams';
import { useAnimated } from './useAnimated';
import { useEvents } from './useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from './useVideoStatus';
import { VideoSupport } from './VideoSupport';

/**
 * Kept outside the component so that it is the same function on each render. The focus effect
 * returns it as its cleanup, so it runs when the screen loses focus or closes, not when it opens.
 */
const leaveFullScreen = () => turnFullScreen(false);

/** Covers the picture with what keeps it from being shown. */
const Notice = ({ text }: { text?: string }) => (
  <View className="absolute inset-0 items-center justify-center bg-black px-6">
    <Text className="text-center text-lg text-white">{text}</Text>
  </View>
);

/** The reason of a failed start, that there is nothing to play, or that the camera is still being asked. */
function Notices() {
  const isStarting = useIsStarting();
  const errorCode = useVideoStatus((status) => status.errorCode);
  const isRecordFile = useVideoStatus((status) => status.isRecordFile);
  const config = useSystemConfigStore((state) => state.config);
  // Despite its name the flag is true when a search has found no recording. It is asked first, so
  // it wins over an error code, and either of them wins over the loading view.
  if (isRecordFile) return <Notice text="回放找不到录像文件" />;
  if (errorCode) return <Notice text={playerMessage(errorCode, config)} />;
  return isStarting ? (
    <View className="absolute inset-0 items-center justify-center">
      <LoadingView />
    </View>
  ) : null;
}

/** The ruler beneath a recording, and the choice of its pace. */
function PlaybackControls() {
  const { seekPlayback, setPlaybackRate } = useEvents();
  const time = useVideoStatus((status) => status.time);
  const isRate = useVideoStatus((status) => status.isRate);
  const setTime = useVideoStatus((status) => status.setTime);
  const setIsRate = useVideoStatus((status) => status.setIsRate);

  // The ruler gives milliseconds since 1970. The store is set first so that everything showing the
  // time moves at once, and the player then gets the same moment as text in the SDK's format.
  const choose = (chosen: number) => {
    const next = dayjs(chosen);
    setTime(next);
    seekPlayback(next.format(sdkTime));
  };
  return (
    <>
      <TimeRuler defaultTime={time.valueOf()} onChange={choose} onVisible={() => setIsRate(true)} />
      <Rate
        open={isRate}
        onCanceled={() => setIsRate(false)}
        onCompleted={(rate) => {
          setIsRate(false);
          // The sheet gives a number but the player takes text, so 2 becomes "2".
          setPlaybackRate(String(rate));
        }}
      />
    </>
  );
}

/** The picture of the chosen camera with everything that can be done with it. */
export function VideoPlayer() {
  const navigation = useNavigation();
  const { top } = useInsets();
  const { changeQuality } = useEvents();
  const { controlsOpacity, areControlsShown, videoFullStyle, tap } = useAnimated();
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  const isRecording = useVideoStatus((status) => status.isRecording);
  // Selecting the comparison and not the tab means a render only when the answer changes.
  const isPlayback = useVideoStatus((status) => status.tab === TabType.PLAYBACK);
  const showQuality = useVideoStatus((status) => status.showQuality);
  const setShowQuality = useVideoStatus((status) => status.setShowQuality);

  // Other screens stand upright, whatever leads to them.
  useFocusEffect(useCallback(() => leaveFullScreen, []));
  // In full screen, going back leaves full screen first and keeps the player open.
  useBackCloses(isFullScreen, leaveFullScreen);
  // The header would take room from the full-screen picture, and a swipe across it could close the
  // screen, so both are off until the picture is small again.
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: !isFullScreen, gestureEnabled: !isFullScreen }),
    [navigation, isFullScreen],
  );

  // While shown, the bars let touches between their buttons through to the picture. While hidden
  // they take none at all, so a tap where a button was reaches the picture, whose `tap` handles
  // it.
  const controls = areControlsShown ? 'box-none' : 'none';
  return (
    <View>
      <View style={videoFullStyle}>
        <Pressable aria-label="监控画面" className="size-full" onPress={tap}>
          <VideoSupport />
          <Notices />
        </Pressable>
        {isFullScreen ? (
          <View className="absolute inset-x-0 bottom-0" style={{ top: top + 15 }} pointerEvents={controls}>
            <FullScreenToolBar controlsOpacity={controlsOpacity} pointerEvents={controls} />
          </View>
        ) : (
          <View className="absolute inset-x-0 bottom-0" pointerEvents={controls}>
            <ToolBar controlsOpacity={controlsOpacity} pointerEvents={controls} />
          </View>
        )}
      </View>
      {isPlayback && <PlaybackControls />}
      <StackToolBar />
      {isRecording && (
        <View className="absolute inset-x-0 top-2 items-center" pointerEvents="none">
          <Timer />
        </View>
      )}
      <VideoQuality
        open={showQuality}
        onCanceled={() => setShowQuality(false)}
        onVideoLevelChange={(level, name) => {
          // Closes the sheet without waiting for the change of quality.
          setShowQuality(false);
          changeQuality(level, name);
        }}
      />
    </View>
  );
}
