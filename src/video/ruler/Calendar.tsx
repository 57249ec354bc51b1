/*
 * Shows last month and this month as grids of days in a sheet and hands back one picked day. A tap
 * only moves `picked`; the caller hears of it when the sheet is confirmed. The cells come from
 * `monthCells`, so a tapped day stands at midnight, while an untouched `value` goes back with its
 * own time of day.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { Modal } from '../player/sheets/Modal';
import { monthCells } from './months';

interface CalendarProps {
  open: boolean;
  value: Dayjs;
  onCanceled: () => void;
  onCompleted: (day: Dayjs) => void;
}

const weekdays = ['一', '二', '三', '四', '五', '六', '日'];

interface DayProps {
  day: Dayjs;
  width: number;
  isPicked: boolean;
  onPress: () => void;
}

function Day({ day, width, isPicked, onPress }: DayProps) {
  // Compared by day, so today can be tapped at any hour while tomorrow is grey and disabled.
  const isLater = day.isAfter(dayjs(), 'day');
  return (
    <Pressable
      role="button"
      aria-label={day.format('YYYY-MM-DD')}
      aria-selected={isPicked}
      className="h-14 items-center justify-between py-1"
      style={{ width }}
      disabled={isLater}
      onPress={onPress}
    >
      <Text className="h-3 text-[9px] leading-3 text-black/60">
        {day.isSame(dayjs(), 'day') ? '今日' : ''}
      </Text>
      <Text className={cn('text-lg leading-6', isLater ? 'text-black/25' : 'text-black/80')}>
        {day.date()}
      </Text>
      <View className={cn('size-1 rounded-full', isPicked ? 'bg-primary/60' : 'bg-white')} />
    </Pressable>
  );
}

/** The choice of the day whose recordings are played. */
export function Calendar({ open, value, onCanceled, onCompleted }: CalendarProps) {
  const { width, height } = useWindowDimensions();
  // Taken once, at mounting. A `value` from an older month has no cell here and so no dot, yet
  // confirming returns it until a day is tapped.
  const [months] = useState(() => [dayjs().subtract(1, 'month'), dayjs()]);
  const [picked, setPicked] = useState(value);
  const scroller = useRef<ScrollView>(null);

  // Drops a pick from an earlier opening that was not confirmed. `value` is compared by identity,
  // so a new Dayjs passed while the sheet is open also undoes a tap.
  useEffect(() => {
    if (open) setPicked(value);
  }, [open, value]);

  const complete = () => {
    onCanceled();
    onCompleted(picked);
  };
  // Waits for the content to have its size, since the end is not known before. A value in last
  // month needs no move, as that month is on top.
  const showMonthOfValue = () => {
    if (value.isSame(dayjs(), 'month')) scroller.current?.scrollToEnd({ animated: false });
  };

  // Rounded down so that seven cells fit in a row: a width of 390 gives 55, which makes 385.
  const cell = Math.floor(width / 7);
  return (
    <Modal open={open} title="日期选择" showCancel onCanceled={onCanceled} onCompleted={complete}>
      <View className="h-11 flex-row items-center justify-center">
        {weekdays.map((weekday) => (
          <Text key={weekday} className="w-[52px] shrink text-center text-sm text-black/60">
            {weekday}
          </Text>
        ))}
      </View>
      <ScrollView ref={scroller} style={{ height: height / 2 }} onContentSizeChange={showMonthOfValue}>
        {months.map((month) => (
          <View key={month.format('YYYY-MM')}>
            <View className="h-11 justify-center bg-panel px-4">
              <Text className="font-medium">{month.format('YYYY年MM月')}</Text>
            </View>
            <View className="flex-row flex-wrap">
              {monthCells(month).map((day, at) =>
                day ? (
                  <Day
                    key={day.date()}
                    day={day}
                    width={cell}
                    isPicked={day.isSame(picked, 'day')}
                    onPress={() => setPicked(day)}
                  />
                ) : (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the empty cells never change.
                  <View key={`empty${at}`} style={{ width: cell }} />
                ),
              )}
            </View>
          </View>
        ))}
      </ScrollView>
    </Modal>
  );
}
