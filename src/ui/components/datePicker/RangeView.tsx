/*
 * Edits two dates on one wheel, with a tab for each side choosing which of them the wheel shows
 * and changes. Every change goes through `report`, which updates the `latest` ref at once and then
 * the controllable state. Tabs and buttons first settle the wheel and then act on `latest`, so
 * they see a change made within the same press. While one side is edited, the other one limits the
 * wheel, which keeps the start from passing the end.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { useLatest } from '@/ui/hooks/useLatest';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { LibraryButton } from '../button/LibraryButton';
import { DatePickerView } from '../datePickerView/DatePickerView';
import { clampDate, formatDate } from '../datePickerView/dates';
import { type DateColumns, useDateMinMax } from '../datePickerView/useDatePicker';
import { settleWheels } from '../pickerView/Wheel';
import { Text } from '../text/Text';

/** The start and the end of a span, each null until it is chosen. */
export type DateRange = [start: Date | null, end: Date | null];

export interface RangeViewProps extends Partial<DateColumns> {
  value?: DateRange;
  defaultValue?: DateRange;
  onChange?: (range: DateRange) => void;
  /** What reset restores. */
  initialValue?: DateRange;
  loading?: boolean;
  /** The texts of the empty start and the empty end. */
  placeholder?: [string, string];
  clearable?: boolean;
  clearButtonText?: string;
  resetButtonText?: string;
  confirmButtonText?: string;
  onConfirm?: (range: DateRange) => void;
  onClear?: (range: DateRange) => void;
  testID?: string;
}

const sides = ['开始时间', '结束时间'] as const;
const empty: DateRange = [null, null];

/** Edits the start and the end of a span on one wheel. */
export function RangeView(props: RangeViewProps) {
  const { mode = 'Y-D', min, max, renderLabel, loading, placeholder, clearable = false } = props;
  // Fixed at the first render, so the wheel's fallback date does not move with every render.
  const [now] = useState(() => new Date());
  // Copied once at the first render; a later change of `initialValue` does not alter what reset
  // restores.
  const [resetRange] = useState<DateRange>(() => [...(props.initialValue ?? empty)]);
  const [range, setRange] = useControllableValue<DateRange>(props, { defaultValue: [...resetRange] });
  const [active, setActive] = useState(0);
  const [lower, upper] = useDateMinMax(mode, min, max);

  // What runs after a report works on the pair that the owner holds by then.
  const latest = useLatest(range);
  const report = (next: DateRange) => {
    // `setRange` shows its effect only after a render. Without this line, a step later in the same
    // press would read the old pair and overwrite the change.
    latest.current = next;
    setRange(next);
  };

  // Fills an empty start with today's date, held within the bounds and no later than the end: if
  // today is 10 May and the end is 3 May, the start becomes 3 May. A start that exists is left
  // alone.
  const selectStart = usePersistFn(() => {
    const [start, end] = latest.current;
    if (!start) {
      const first = clampDate(now, lower, upper);
      report([end && first > end ? end : first, end]);
    }
    setActive(0);
  });
  const selectEnd = () => {
    const [start, end] = latest.current;
    // An empty end begins at the start, so the span opens with both sides equal; without a start
    // it takes the present moment, within the bounds.
    if (!end) report([start, clampDate(start ?? new Date(), lower, upper)]);
    setActive(1);
  };

  // Runs on mount, so an owner that passes an empty start gets an `onChange` without any press.
  useEffect(selectStart, [selectStart]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps a pending `selectStart` from reporting after the view is gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  /** After a reset or a clear, once the owner holds the emptied pair. */
  const selectStartLater = () => {
    // The delay lets the owner's new pair be rendered first; called directly, `selectStart` could
    // still find the old start and fill nothing.
    timer.current = setTimeout(selectStart, 0);
  };

  /** A press counts for the side and the rows that the user sees, also while the wheel still turns. */
  const onRest = (act: () => void) => () => {
    // Must come before `act`: a row reported now belongs to the side still active, and `act` may
    // switch sides or hand out the pair.
    settleWheels();
    act();
  };
  const reset = onRest(() => {
    report([...resetRange]);
    selectStartLater();
  });
  const clear = onRest(() => {
    // Nothing is emptied here; the owner gets the present pair and decides what to hold next.
    props.onClear?.(latest.current);
    selectStartLater();
  });
  // The end can still be null, as it is only filled when its tab is opened or the caller supplies
  // it.
  const confirm = onRest(() => props.onConfirm?.(latest.current));

  const [start, end] = range;
  // The other side takes the place of one bound: with a start of 5 May, the wheel for the end
  // begins at 5 May. An empty side leaves the caller's bound in force.
  const bounds = active === 0 ? { min, max: end ?? max } : { min: start ?? min, max };
  return (
    <View className="bg-white">
      <View className="flex-row" testID={props.testID}>
        {sides.map((label, side) => {
          const date = range[side];
          const look = side === active ? 'font-semibold text-primary' : 'text-placeholder';
          return (
            <Pressable
              key={label}
              role="tab"
              aria-selected={side === active}
              className="flex-1 items-center gap-1 py-3"
              onPress={onRest(side === 0 ? selectStart : selectEnd)}
            >
              <Text className="text-sm text-slate">{label}</Text>
              <Text className={cn('text-base', look)}>
                {date ? formatDate(mode, date) : (placeholder?.[side] ?? '请选择')}
              </Text>
            </Pressable>
          );
        })}
      </View>
      <DatePickerView
        mode={mode}
        renderLabel={renderLabel}
        loading={loading}
        value={range[active] ?? now}
        onChange={(date) => {
          // Copies the pair, which may be the owner's own array, and starts from `latest` so that
          // the other side keeps its newest date.
          const next: DateRange = [...latest.current];
          next[active] = date;
          report(next);
        }}
        {...bounds}
      />
      <View className="flex-row gap-3 px-4 py-3">
        {clearable && (
          <LibraryButton size="xs" variant="ghost" className="flex-1 px-2" onPress={clear}>
            <Text>{props.clearButtonText ?? '清空'}</Text>
          </LibraryButton>
        )}
        <LibraryButton size="xs" variant="secondary" className="flex-1 px-2" onPress={reset}>
          <Text>{props.resetButtonText ?? '重置'}</Text>
        </LibraryButton>
        <LibraryButton size="xs" className="flex-1 px-2" onPress={confirm}>
          <Text>{props.confirmButtonText ?? '确定'}</Text>
        </LibraryButton>
      </View>
    </View>
  );
}
