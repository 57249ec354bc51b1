import dayjs from 'dayjs';
import type { Dispatch, SetStateAction } from 'react';
import { View } from 'react-native';
import { disinfectStatusList } from '@/disinfection/disinfectionFilterOptions';
import { timeText } from '@/task/clock';
import { formatUtc } from '@/task/formatUtc';
import { pickSpan } from '@/ui/components/rangeCalendar/pickSpan';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

export interface DisinfectFilters {
  /** When the requests were made, as the service takes it. */
  createTimeBegin: string;
  createTimeEnd: string;
  /** Absent for every state. */
  taskStatus?: string;
}

/** The last seven days. */
export const initialDisinfectFilters = (): DisinfectFilters => ({
  createTimeBegin: formatUtc(dayjs().subtract(7, 'day').startOf('day')),
  createTimeEnd: formatUtc(dayjs().endOf('day')),
});

const spanText = ({ createTimeBegin, createTimeEnd }: DisinfectFilters) =>
  createTimeBegin && createTimeEnd
    ? [createTimeBegin, createTimeEnd].map((time) => timeText(time, 'MM-DD')).join('/')
    : '选择日期';

interface FilterDisinfectProps {
  filters: DisinfectFilters;
  setFilters: Dispatch<SetStateAction<DisinfectFilters>>;
}

/** Chooses the days and the state of the requests. */
export function FilterDisinfect({ filters, setFilters }: FilterDisinfectProps) {
  const { run } = useRunOnce();

  const chooseDays = async () => {
    const span = await pickSpan({
      startDate: filters.createTimeBegin,
      endDate: filters.createTimeEnd,
    });
    if (!span) return;
    const createTimeBegin = formatUtc(span.startDate);
    const createTimeEnd = formatUtc(span.endDate);
    setFilters((current) => ({ ...current, createTimeBegin, createTimeEnd }));
  };

  const chooseStatus = (status = 'ALL') =>
    setFilters(({ taskStatus: _, ...others }) =>
      status === 'ALL' ? others : { ...others, taskStatus: status },
    );

  return (
    <View className="h-12 w-3/4 flex-row items-center gap-2 px-3">
      <TypeSelected
        className="flex-1 justify-between bg-white"
        title={spanText(filters)}
        onPress={() => run(chooseDays)}
      />
      <TypeSelected
        className="flex-1 justify-between bg-white"
        title="任务状态"
        initValue="ALL"
        menuItems={disinfectStatusList}
        allowClear={!!filters.taskStatus}
        onChange={chooseStatus}
        onClear={chooseStatus}
      />
    </View>
  );
}
