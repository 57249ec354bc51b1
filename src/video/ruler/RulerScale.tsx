/*
 * Draws a strip of quarter-hour ticks that scrolls under a fixed line and turns its position into
 * a time. The parent moves it through `follow`; the user moves it by dragging, and `onChoose` gets
 * the time once the drag ends. Both directions share `offset`, the last known position, and
 * `heldAt`, which is set only during a drag and blocks `follow` meanwhile. Positions count from
 * `start`, the midnight before the chosen day.
 */
import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View, VirtualizedList } from 'react-native';
import { dragHandlers } from '@/platform/drag';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { offsetOf, rulerOf, tickLabel, tickWidth, timeAt } from './rulerScale';

export interface ScaleHandle {
  /** Brings a time under the line, unless the user holds the ruler. */
  follow(time: number): void;
}

interface ScaleProps {
  defaultTime: number;
  onChoose: (time: number) => void;
  ref: Ref<ScaleHandle>;
}

/** Ticks are drawn by the hour. */
const ticksOfCell = 4;
/**
 * 160 for an hour. `getItemLayout` relies on it to place cells that are not drawn: hour 34 begins
 * at 5440.
 */
const cellWidth = ticksOfCell * tickWidth;

const Hour = memo(function Hour({ start, hour }: { start: number; hour: number }) {
  // Hours count on from `start` across days: hour 33 holds ticks 132 to 135, which are 09:00 to
  // 09:45 on the second day.
  const ticks = Array.from({ length: ticksOfCell }, (_, at) => hour * ticksOfCell + at);
  return (
    <View className="h-[30px] flex-row">
      {ticks.map((tick) => (
        <View key={tick} className="h-full justify-center" style={{ width: tickWidth }}>
          <View className="absolute left-0 top-0 h-2 w-[0.5px] bg-white/65" />
          <Text
            numberOfLines={1}
            className="absolute w-10 text-right text-xs text-white/65"
            style={{ right: 22 }}
          >
            {tickLabel(start, tick)}
          </Text>
        </View>
      ))}
    </View>
  );
});

/** The scale that moves under the line. However many days it holds, only the hours in sight are drawn. */
export const RulerScale = memo(function RulerScale({ defaultTime, onChoose, ref }: ScaleProps) {
  const { start, ticks } = useMemo(() => rulerOf(defaultTime), [defaultTime]);
  const list = useRef<VirtualizedList<number>>(null);
  const offset = useRef(0);
  /** Where the scale stood when the user took hold of it. */
  const heldAt = useRef<number>(undefined);

  const showTime = (time: number, animated: boolean) => {
    // Compared with undefined because 0 is a real position, that of a scale held at its very
    // beginning.
    if (heldAt.current !== undefined) return;
    list.current?.scrollToOffset({ offset: offsetOf(start, time), animated });
  };
  // Without a dependency list the handle is renewed on each render, so `follow` measures from the
  // current `start`.
  useImperativeHandle(ref, () => ({ follow: (time) => showTime(time, true) }));

  // On a scale that begins on another day, the same place is another time.
  const shownStart = useRef(start);
  // Jumps without animation, because the old position means nothing on the new scale.
  const keepTime = usePersistFn(() => showTime(defaultTime, false));
  useEffect(() => {
    if (shownStart.current === start) return;
    shownStart.current = start;
    keepTime();
  }, [start, keepTime]);

  const hold = () => {
    heldAt.current = offset.current;
  };
  const release = () => {
    const from = heldAt.current;
    // Cleared before `onChoose`, so that a `follow` caused by the choice is not blocked. A touch
    // that leaves the scale where it was chooses nothing.
    heldAt.current = undefined;
    if (from !== undefined && offset.current !== from) onChoose(timeAt(start, offset.current));
  };
  const note = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x;
  };

  // `getItem` yields bare hour numbers, so the day reaches the cells only through this callback;
  // it has to change with `start`.
  const renderHour = useCallback(({ item }: { item: number }) => <Hour start={start} hour={item} />, [start]);

  return (
    <VirtualizedList<number>
      ref={list}
      horizontal
      accessibilityLabel="时间轴"
      className="flex-1"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={note}
      {...dragHandlers({ onBegin: hold, onEnd: release })}
      data={start}
      getItemCount={() => ticks / ticksOfCell}
      getItem={(_, hour) => hour}
      getItemLayout={(_, index) => ({ index, length: cellWidth, offset: index * cellWidth })}
      keyExtractor={String}
      renderItem={renderHour}
      initialNumToRender={6}
      windowSize={9}
      ListFooterComponent={<View style={{ width: tickWidth }} />}
    />
  );
});
