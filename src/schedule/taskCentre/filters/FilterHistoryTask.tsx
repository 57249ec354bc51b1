import dayjs, { type ConfigType } from 'dayjs';
import { Pressable } from 'react-native';
import { pickSpan } from '@/ui/components/rangeCalendar/pickSpan';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { CentreFilterBar } from './CentreFilterBar';
import { useHistoryDays, useTaskHistoryFilter } from './filterStores';

const dayText = (day: string) => dayjs(day).format('MM/DD');

/** The filters of earlier self-checks: those of the task centre, and the days. */
export function FilterHistoryTask({ onQuery }: { onQuery: () => void }) {
  const { startTime, endTime } = useHistoryDays();
  const { run } = useRunOnce();

  const chooseDays = async () => {
    const span = await pickSpan({ mostDays: 31, refusal: '时间范围不能超过一个月' });
    if (!span) return;
    // Nothing chosen is today, and a day alone reaches up to today.
    const dayOf = (date: ConfigType) => dayjs(date ?? undefined).format('YYYY-MM-DD');
    useTaskHistoryFilter
      .getState()
      .setTime({ startTime: dayOf(span.startDate), endTime: dayOf(span.endDate) });
    setTimeout(onQuery, 50);
  };

  return (
    <CentreFilterBar
      onQuery={onQuery}
      maskClassName="bg-black/60"
      before={
        <Pressable role="button" hitSlop={8} className="active:opacity-60" onPress={() => run(chooseDays)}>
          <Text className="text-xs text-primary">
            {dayText(startTime)} - {dayText(endTime)}
          </Text>
        </Pressable>
      }
    />
  );
}
