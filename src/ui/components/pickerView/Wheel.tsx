import { memo, useCallback, useEffect, useRef, useState } from 'react';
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
      className="snap-center items-center justify-center px-1"
      style={{ height }}
      onPress={() => onPress(at)}
    >
      <Text numberOfLines={1} className={cn('text-[#8C9199]', isChosen && 'font-medium text-[#11151A]')}>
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
  const isHeld = useRef(false);
  const isDrawn = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [rests, setRests] = useState(0);
  const chosen = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  );

  const turnTo = useCallback(
    (at: number, animated: boolean) => scroller.current?.scrollTo({ y: at * itemHeight, animated }),
    [itemHeight],
  );

  // Each rest checks again: a value that did not follow the wheel takes the wheel back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new rest is such a check.
  useEffect(() => {
    if (!isHeld.current && Math.abs(offset.current - chosen * itemHeight) > 1)
      turnTo(chosen, isDrawn.current);
    isDrawn.current = true;
  }, [chosen, options.length, rests, itemHeight, turnTo]);

  const rest = usePersistFn(() => {
    if (isHeld.current) return;
    const at = Math.min(Math.max(Math.round(offset.current / itemHeight), 0), options.length - 1);
    const option = options[at];
    if (option && at !== chosen) onTurn(option);
    setRests((count) => count + 1);
  });

  const waitForRest = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(rest, restTime);
  }, [rest]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const hold = () => {
    isHeld.current = true;
  };
  const letGo = () => {
    isHeld.current = false;
    waitForRest();
  };
  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    waitForRest();
  };
  const step = (name: string) => {
    const option = options[chosen + (steps[name] ?? 0)];
    if (steps[name] && option) onTurn(option);
    return !!steps[name];
  };
  const keys = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (step(event.key)) event.preventDefault();
    },
  };
  const press = useCallback((at: number) => turnTo(at, true), [turnTo]);

  const margin = ((visibleItemCount - 1) / 2) * itemHeight;
  return (
    <View
      className="flex-1 outline-none"
      tabIndex={0}
      accessible
      accessibilityRole="adjustable"
      accessibilityValue={{ text: String(options[chosen]?.label ?? '') }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) => step(nativeEvent.actionName)}
      {...keys}
    >
      <ScrollView
        ref={scroller}
        className="snap-y snap-mandatory"
        style={{ height: visibleItemCount * itemHeight }}
        contentContainerStyle={{ paddingVertical: margin }}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        snapToInterval={itemHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={scroll}
        onScrollBeginDrag={hold}
        onScrollEndDrag={letGo}
        onTouchStart={hold}
        onTouchEnd={letGo}
        onTouchCancel={letGo}
      >
        {options.map((option, at) => (
          <Row
            key={String(option.value)}
            option={option}
            at={at}
            height={itemHeight}
            isChosen={at === chosen}
            onPress={press}
          />
        ))}
      </ScrollView>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <View className="bg-white/60" style={{ height: margin }} />
        <View className="border-y border-[#EDEFF2]" style={{ height: itemHeight }} />
        <View className="bg-white/60" style={{ height: margin }} />
      </View>
    </View>
  );
}
