/*
 * Joins the draggable scale with buttons for ten-second steps, the start time and the rate. The
 * playback clock supplies the time on the middle button and the base of a step, while the scale is
 * led to `defaultTime` through its handle. A drag is only reported through `onChange`; a step
 * writes the store and seeks the player itself. The handlers read the store at the moment of the
 * press.
 */
import dayjs from 'dayjs';
import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { DoubleLeft } from '@/ui/icons/arrows';
import { RightRollBack, RollBack } from '@/ui/icons/player';
import { Control } from '../player/controls/Control';
import { sdkTime } from '../player/startAt';
import { useEvents } from '../player/useEvents';
import { _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';
import { RulerScale, type ScaleHandle } from './RulerScale';
import { lineOffset } from './rulerScale';
import { usePlaybackClock } from './usePlaybackClock';

interface TimeRulerProps {
  /** The chosen time, in milliseconds since 1970. */
  defaultTime: number;
  /** Takes the time that was chosen by a drag. */
  onChange: (time: number) => void;
  /** Told once the rate is to be chosen. */
  onVisible?: () => void;
}

/**
 * In milliseconds, like the clock it is added to.
 */
const tenSeconds = 10_000;

/** Moves through a recording: by dragging the ruler, by ten seconds, to a time that is typed. */
export function TimeRuler({ defaultTime, onChange, onVisible }: TimeRulerProps) {
  const { seekPlayback, closeRecord } = useEvents();
  const rate = useVideoStatus((status) => status.rate);
  const scale = useRef<ScaleHandle>(null);
  const clock = usePlaybackClock(() => scale.current?.follow(defaultTime));

  // Counts from the running clock and not from the stored `time`, which is only where playing
  // began. At 00:00:09 a step back gives 23:59:59 of the day before, so the date goes to the
  // player along with the time. The rate returns to 1, and a running capture to a file is ended.
  const jump = (by: number) => {
    const time = dayjs(clock + by);
    // A snapshot: `isRecording` keeps the value it had before the calls below.
    const { setTime, changeRale, isRecording } = useVideoStatus.getState();
    setTime(time);
    seekPlayback(time.format(sdkTime));
    changeRale(1);
    closeRecord(isRecording);
  };

  // Ends a capture before the sheet opens. The clone is the same moment in a new object; handing
  // back the old one would look like no change to those who select `time` from the store.
  const chooseTime = () => {
    const { time, setTime, setShowTime, isRecording } = useVideoStatus.getState();
    closeRecord(isRecording);
    setShowTime(true);
    // Brings the clock back to it.
    setTime(time.clone());
  };

  // Does nothing while the picture is being written to a file, so the rate cannot be changed from
  // here in the middle of a capture.
  const chooseRate = () => {
    const { isRecording, setIsRate } = useVideoStatus.getState();
    if (isRecording) return;
    setIsRate(true);
    onVisible?.();
  };

  // The shade is one unit wider than `lineOffset` to make room for its right border, which puts
  // the white line where `timeAt` and `offsetOf` expect it. It takes no touches, so a drag that
  // starts on it still reaches the scale.
  return (
    <View className="h-[70px] bg-black/70">
      <View className="h-[30px] flex-row items-center">
        <DoubleLeft />
        <View className="h-full flex-1">
          <RulerScale ref={scale} defaultTime={defaultTime} onChoose={usePersistFn(onChange)} />
          <View
            className="absolute left-0 h-full border-r border-white bg-primary/60"
            pointerEvents="none"
            style={{ width: lineOffset + 1 }}
          />
        </View>
        <View className="rotate-180">
          <DoubleLeft />
        </View>
      </View>
      <View className="h-10 flex-row items-center justify-between px-4">
        <View className="flex-row items-center gap-4">
          <Control label="后退十秒" callback={() => jump(-tenSeconds)}>
            <RollBack width={20} height={20} />
          </Control>
          <Pressable
            role="button"
            aria-label="开始播放时间"
            className="h-6 justify-center rounded-full bg-white/30 px-3"
            hitSlop={8}
            onPress={chooseTime}
          >
            <Text className="text-xs text-white">{dayjs(clock).format('HH:mm:ss')}</Text>
          </Pressable>
          <Control label="前进十秒" callback={() => jump(tenSeconds)}>
            <RightRollBack width={20} height={20} />
          </Control>
        </View>
        <Pressable
          role="button"
          className="h-6 justify-center rounded-full bg-white/30 px-3"
          hitSlop={8}
          onPress={chooseRate}
        >
          <Text className="text-xs text-white">{`倍速${rate}X`}</Text>
        </Pressable>
      </View>
    </View>
  );
}
