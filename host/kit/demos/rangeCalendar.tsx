/*
 * Shows the date-time picker and prints the range it gives back. One stored range goes into the
 * picker with the pressed button's options, and the resolved value replaces it, so the next
 * opening starts from the last answer.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import type { CalendarRange } from '@/ui/components/rangeCalendar/DateTimePickerComponents';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * An unset end prints as 无 instead of being handed to dayjs, which would read undefined as the
 * current time.
 */
const show = (date: CalendarRange['startDate']) => (date ? dayjs(date).format('YYYY-MM-DD HH:mm') : '无');

function Ranges() {
  const [range, setRange] = useState<CalendarRange>({
    startDate: dayjs().subtract(9, 'day'),
    endDate: dayjs(),
  });
  // Options are spread after the stored range, so a key present in both takes the option's value.
  const open = (options: object) =>
    showDateTimePicker({ title: '请选择时间', ...range, ...options }).then(setRange);
  return (
    <View className="gap-3 p-4">
      <Button
        variant="outline"
        onPress={() => open({ displayFullDays: false, maxDate: dayjs().endOf('day') })}
      >
        <Text>到今天为止</Text>
      </Button>
      <Button variant="outline" onPress={() => open({ displayFullDays: true })}>
        <Text>连同相邻月份</Text>
      </Button>
      <Text>
        {show(range.startDate)} 至 {show(range.endDate)}
      </Text>
    </View>
  );
}

export const demo: Demo = { title: '日历选时间段 showDateTimePicker', draw: () => <Ranges /> };
