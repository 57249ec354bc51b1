/*
 * Draws one month as rows of pressable days below arrows that turn by a month or a year, and marks
 * the chosen range. The range is state seeded from the props on mounting, so later changes of
 * `startDate` or `endDate` do not reach it. A press sends it through `pressDay`, stores the result
 * and reports it; `placeIn` then tells each day how to look. The limits disable the days beyond
 * them and the arrows to months that lie wholly beyond them.
 */
import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';
import { type CalendarRange, placeIn, pressDay, weeksOf } from './calendarDays';

export type { CalendarRange } from './calendarDays';

export interface CalendarOptions extends CalendarRange {
  /** "single" marks one day, as a range from its beginning to its end. */
  mode?: 'range' | 'single';
  /** The first and the last day that can be chosen. */
  minDate?: dayjs.ConfigType;
  maxDate?: dayjs.ConfigType;
  /** Shows the neighbouring months' days too. */
  displayFullDays?: boolean;
}

export interface DateTimePickerComponentsProps extends CalendarOptions {
  /**
   * Called after each press, so also with a range that has only begun, whose `endDate` is
   * undefined.
   */
  onChangeDate?: (range: CalendarRange) => void;
}

interface TurnProps {
  label: string;
  icon: 'chevron-left' | 'arrowRight';
  /** How many months or years away the month lies that this turns to. */
  step: [count: number, unit: ManipulateType];
  /** Nothing can be chosen there. */
  disabled: boolean;
  onPress: () => void;
}

/**
 * A year's arrow is the month's icon drawn twice, the first pulled over the second by a negative
 * margin.
 */
const Turn = ({ label, icon, step: [, unit], disabled, onPress }: TurnProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    className={cn(
      'h-10 w-10 flex-row items-center justify-center active:opacity-60',
      disabled && 'opacity-20',
    )}
    onPress={onPress}
  >
    {unit === 'year' && <AppIcon name={icon} className="-mr-2.5 size-5 fill-azure" />}
    <AppIcon name={icon} className="size-5 fill-azure" />
  </Pressable>
);

/**
 * The calendar takes these apart by position, so their order decides which arrow stands on which
 * side of the title.
 */
const turns: Pick<TurnProps, 'label' | 'icon' | 'step'>[] = [
  { label: '上一年', icon: 'chevron-left', step: [-1, 'year'] },
  { label: '上个月', icon: 'chevron-left', step: [-1, 'month'] },
  { label: '下个月', icon: 'arrowRight', step: [1, 'month'] },
  { label: '下一年', icon: 'arrowRight', step: [1, 'year'] },
];

interface DayProps {
  day: Dayjs;
  place: ReturnType<typeof placeIn>;
  isOutside: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * Two layers: the outer one carries the pale band, which joins the neighbours' and is rounded only
 * where the range begins or ends; the inner one carries the filled end and the border of today,
 * since `isSame(undefined)` compares with the present moment.
 */
const Day = ({ day, place, isOutside, disabled, onPress }: DayProps) => (
  <Pressable
    role="button"
    aria-selected={!!place}
    disabled={disabled}
    className={cn(
      'h-10 flex-1',
      place && 'bg-azure/10',
      place?.isFirst && 'rounded-l-lg',
      place?.isLast && 'rounded-r-lg',
    )}
    onPress={onPress}
  >
    <View
      className={cn(
        'flex-1 items-center justify-center rounded-lg',
        day.isSame(undefined, 'day') && 'border border-azure',
        place?.isEnd && 'bg-azure',
      )}
    >
      <Text
        className={cn(
          isOutside && 'text-placeholder',
          disabled && 'text-border',
          place?.isEnd && 'font-bold text-white',
        )}
      >
        {day.date()}
      </Text>
    </View>
  </Pressable>
);

/** A month in which a range of days is marked. */
export function DateTimePickerComponents({
  startDate,
  endDate,
  mode = 'range',
  minDate,
  maxDate,
  displayFullDays = false,
  onChangeDate,
}: DateTimePickerComponentsProps) {
  // A `startDate` without an end counts as begun: in the mode "range" the next press ends it
  // instead of beginning another.
  const [range, setRange] = useState<CalendarRange>({ startDate, endDate });
  // Whole days are compared, so the limit days themselves can be chosen whatever time of day they
  // carry.
  const isTooEarly = (last: Dayjs) => !!minDate && last.isBefore(minDate, 'day');
  const isTooLate = (first: Dayjs) => !!maxDate && first.isAfter(maxDate, 'day');
  // Opens at the month of the start, or at the present one without a start, moved to a limit's
  // month when that day lies beyond it. Null is turned into undefined because dayjs reads null as
  // an invalid date.
  const [month, setMonth] = useState(() => {
    const shown = dayjs(startDate ?? undefined);
    return dayjs(isTooEarly(shown) ? minDate : isTooLate(shown) ? maxDate : shown).startOf('month');
  });

  const press = (day: Dayjs) => {
    // In the mode "single" the pressed day is passed as already begun, so `pressDay` ends the
    // range at once: a press on 12 March gives 12 March 00:00 to 23:59:59.999.
    const next = pressDay(mode === 'single' ? { startDate: day } : range, day);
    setRange(next);
    onChangeDate?.(next);
  };

  const [yearBack, monthBack, monthOn, yearOn] = turns.map((turn) => {
    const target = month.add(...turn.step);
    // `target` is the first day of its month, as `month` is, so its end is tested against
    // `minDate` and itself against `maxDate`. With 10 March as `minDate`, April can turn back, as
    // 31 March is allowed, but March cannot, as the end of February is too early.
    const disabled = isTooEarly(target.endOf('month')) || isTooLate(target);
    return <Turn key={turn.label} {...turn} disabled={disabled} onPress={() => setMonth(target)} />;
  });

  return (
    <View className="px-3 pb-2">
      <View className="flex-row items-center">
        {yearBack}
        {monthBack}
        <Text className="flex-1 text-center text-[17px] font-medium">{month.format('YYYY年M月')}</Text>
        {monthOn}
        {yearOn}
      </View>
      <View className="flex-row py-2">
        {Array.from('一二三四五六日', (name) => (
          <Text key={name} className="flex-1 text-center text-sm text-muted-foreground">
            {name}
          </Text>
        ))}
      </View>
      {/* As high for every month, or the arrows would move away from the thumb. */}
      <View className="min-h-66">
        {weeksOf(month).map((week) => (
          <View key={String(week[0])} className="flex-row py-0.5">
            {week.map((day) => {
              // A hidden day leaves an empty cell of equal width, which keeps the others below
              // their weekday. The date suffices as key, since seven days in a row never repeat
              // one.
              const isOutside = !day.isSame(month, 'month');
              return isOutside && !displayFullDays ? (
                <View key={day.date()} className="flex-1" />
              ) : (
                <Day
                  key={day.date()}
                  day={day}
                  place={placeIn(range, day)}
                  isOutside={isOutside}
                  disabled={isTooEarly(day) || isTooLate(day)}
                  onPress={() => press(day)}
                />
              );
            })}
          </View>
        ))}
      </View>
    </View>
  );
}
