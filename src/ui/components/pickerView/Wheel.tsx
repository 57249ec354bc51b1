import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Text } from '../text/Text';
import type { PickerOption, PickerValue } from './columns';

/** A wheel counts as at rest when it has not moved for this long, in milliseconds. */
const restTime = 90;

/** How the wheels that the user still turns are stopped. */
const turning = new Set<() => void>();

/** Takes the rows that turning wheels show by now: for buttons that are pressed before a wheel has come to rest. */
export const settleWheels = () => {
  for (const halt of [...turning]) halt();
};

interface WheelProps {
  options: PickerOption[];
  value: PickerValue;
  itemHeight: number;
  visibleItemCount: number;
  onTurn: (option: PickerOption) => void;
}

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, increment: 1, decrement: -1 };

interface RowProps {
  option: PickerOption;
  at: number;
  height: number;
  isChosen: boolean;
  onPress: (at: number) => void;
}

const Row = memo(function Row({ option, at, height, isChosen, onPress }: RowProps) {
  return (
    <Pressable
      className="snap-center items-center justify-center px-1 outline-none"
      style={{ height }}
      tabIndex={-1}
      onPress={() => onPress(at)}
    >
      <Text numberOfLines={1} className={cn('text-note', isChosen && 'font-medium text-ink')}>
        {option.label}
      </Text>
    </Pressable>
  );
});

/**
 * One column that is turned by finger, mouse wheel, keys or a tap on a row. It reports a row once it rests there,
 * and turns back to its value when the owner did not take the row.
 */
export function Wheel({ options, value, itemHeight, visibleItemCount, onTurn }: WheelProps) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  /** What keeps the wheel from coming to rest, even while it stands still. */
  const hold = useRef<'finger' | 'drag' | 'spin'>(undefined);
  /** The wheel turns to its value by itself, which is not reported. */
  const isReturning = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const drawn = useRef<{ first: PickerValue }>(undefined);
  const [halts, setHalts] = useState(0);
  const chosen = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  );

  const showChosen = usePersistFn((animated: boolean) => {
    if (hold.current || (timer.current && !isReturning.current)) return;
    const y = chosen * itemHeight;
    isReturning.current = Math.abs(offset.current - y) > 1;
    if (isReturning.current) scroller.current?.scrollTo({ y, animated });
  });
  // Each drawing checks, since an owner that refuses a row gives the same value again. In another list the way from
  // the old row means nothing.
  useLayoutEffect(() => {
    const first = options[0]?.value;
    showChosen(!!drawn.current && drawn.current.first === first);
    drawn.current = { first };
  });

  const inSight = () => Math.min(Math.max(Math.round(offset.current / itemHeight), 0), options.length - 1);
  const stop = () => {
    clearTimeout(timer.current);
    timer.current = undefined;
    hold.current = undefined;
    turning.delete(halt);
  };
  const settle = usePersistFn(() => {
    stop();
    const option = options[inSight()];
    const isTurned = !isReturning.current && option && option.value !== value;
    isReturning.current = false;
    if (isTurned) onTurn(option);
    else showChosen(true);
  });
  const halt = usePersistFn(() => {
    settle();
    // A browser spins on whatever it is told, so the wheel starts afresh.
    offset.current = 0;
    drawn.current = undefined;
    setHalts((count) => count + 1);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it stops keeps its identity.
  useEffect(() => stop, []);

  const waitForRest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (!hold.current) settle();
    }, restTime);
    if (!isReturning.current) turning.add(halt);
  };
  const take = (by: typeof hold.current) => () => {
    hold.current = by;
    isReturning.current = false;
    turning.add(halt);
  };
  // A phone ends the touch when the drag begins, and the drag when the spin begins: only the latest counts.
  const letGo = (by: typeof hold.current) => () => {
    if (hold.current !== by) return;
    hold.current = undefined;
    waitForRest();
  };
  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    waitForRest();
  };

  const choose = usePersistFn((at: number) => {
    const option = options[at];
    stop();
    if (option && option.value !== value) onTurn(option);
    else showChosen(true);
  });
  const step = (name: string) => {
    const by = steps[name];
    if (by) choose((turning.has(halt) ? inSight() : chosen) + by);
    return !!by;
  };
  const keys = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (step(event.key)) event.preventDefault();
    },
  };

  const margin = ((visibleItemCount - 1) / 2) * itemHeight;
  return (
    <View
      className="flex-1"
      tabIndex={0}
      accessible
      accessibilityRole="adjustable"
      aria-valuetext={String(options[chosen]?.label ?? '')}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) => step(nativeEvent.actionName)}
      {...keys}
    >
      <ScrollView
        key={halts}
        ref={scroller}
        className="snap-y snap-mandatory overscroll-contain"
        style={{ height: visibleItemCount * itemHeight }}
        contentContainerStyle={{ paddingVertical: margin }}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        snapToInterval={itemHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={scroll}
        onContentSizeChange={() => showChosen(false)}
        onTouchStart={take('finger')}
        onTouchEnd={letGo('finger')}
        onTouchCancel={letGo('finger')}
        onScrollBeginDrag={take('drag')}
        onScrollEndDrag={letGo('drag')}
        onMomentumScrollBegin={take('spin')}
        onMomentumScrollEnd={letGo('spin')}
      >
        {options.map((option, at) => (
          <Row
            key={String(option.value)}
            option={option}
            at={at}
            height={itemHeight}
            isChosen={at === chosen}
            onPress={choose}
          />
        ))}
      </ScrollView>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <View className="bg-white/40" style={{ height: margin }} />
        <View className="border-y border-rule" style={{ height: itemHeight }} />
        <View className="bg-white/40" style={{ height: margin }} />
      </View>
    </View>
  );
}
