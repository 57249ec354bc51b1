import dayjs from 'dayjs';
import { View } from 'react-native';
import { disinfectStatusList } from '@/disinfection/disinfectionFilterOptions';
import { timeText } from '@/task/clock';
import { formatUtc } from '@/task/formatUtc';
import { pickSpan } from '@/ui/components/rangeCalendar/pickSpan';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

/** When the requests were made, as the service takes it. */
export interface RequestDays {
  createTimeBegin: string;
  createTimeEnd: string;
}

export const lastSevenDays = (): RequestDays => ({
  createTimeBegin: formatUtc(dayjs().subtract(7, 'day').startOf('day')),
  createTimeEnd: formatUtc(dayjs().endOf('day')),
});

const spanText = ({ createTimeBegin, createTimeEnd }: RequestDays) =>
  createTimeBegin && createTimeEnd
    ? [createTimeBegin, createTimeEnd].map((time) => timeText(time, 'MM-DD')).join('/')
    : '选择日期';

interface FilterDisinfectProps {
  days: RequestDays;
  /** Absent for every state. */
  taskStatus?: string;
  onChooseDays: (days: RequestDays) => void;
  onChooseStatus: (taskStatus?: string) => void;
}

/** Chooses the days and the state of the requests. */
export function FilterDisinfect({ days, taskStatus, onChooseDays, onChooseStatus }: FilterDisinfectProps) {
  const { run } = useRunOnce();

  const chooseDays = async () => {
    const span = await pickSpan({
      startDate: days.createTimeBegin,
      endDate: days.createTimeEnd,
    });
    if (!span) return;
    onChooseDays({ createTimeBegin: formatUtc(span.startDate), createTimeEnd: formatUtc(span.endDate) });
  };

  const chooseStatus = (status?: string) => onChooseStatus(status === 'ALL' ? undefined : status);

  return (
    <View className="h-12 w-3/4 flex-row items-center gap-2 px-3">
      <TypeSelected
        className="flex-1 justify-between bg-white"
        title={spanText(days)}
        onPress={() => run(chooseDays)}
      />
      <TypeSelected
        className="flex-1 justify-between bg-white"
        title="任务状态"
        initValue="ALL"
        menuItems={disinfectStatusList}
        allowClear={!!taskStatus}
        onChange={chooseStatus}
        onClear={() => onChooseStatus()}
      />
    </View>
  );
}
