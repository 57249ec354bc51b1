/*
 * Shows the chips that narrow the company's tasks and hands each choice on at once, keeping none
 * itself. Status and type go up through setFilters and the days through onChooseDays, while the
 * shop is written to useTaskStore, where TaskList reads it. The chip of the days appears only for
 * the tab of all tasks.
 */
import dayjs from 'dayjs';
import { View } from 'react-native';
import { formatUtc } from '@/task/formatUtc';
import { pickDays } from '@/task/pickDays';
import { useTaskStore } from '@/task/shopStores/shopStores';
import { type TaskStatus, TaskTabEnum } from '../disinfectionEnums';
import { taskStatusList } from '../disinfectionFilterOptions';
import { DaysChip, FilterBar, FilterChip, ShopChip, TypeChip } from '../FilterBar';
import type { ArrivalDays, TaskFilter } from './taskFilter';

interface TypeFilterProps {
  filters: TaskFilter;
  activeTabKey: TaskTabEnum;
  setFilters: (change: Partial<TaskFilter>) => void;
  onChooseDays: (days: ArrivalDays) => void;
}

/**
 * Of the statuses on offer this leaves ALL, WAIT, RUNNING and SUSPEND for the open tasks.
 */
const isOpen = ({ value }: { value: string }) => value !== 'COMPLETE' && value !== 'CLOSE';

/** Narrows the company's tasks. Give it the tab as its key: each tab begins with all of them. */
export function TypeFilter({ filters, activeTabKey, setFilters, onChooseDays }: TypeFilterProps) {
  const { shopInfo, setShopInfo } = useTaskStore();
  const isCenter = activeTabKey === TaskTabEnum.任务中心;
  const { arriveStart, arriveTimeEnd, taskStatus, disinfectionType } = filters;
  // Formats in local time: the UTC text of a local midnight may name the day before, so cutting
  // the day out of the text would show the wrong one.
  const monthDay = (day: string) => dayjs(day).format('MM-DD');

  const chooseDays = async () => {
    const days = await pickDays({ start: arriveStart, end: arriveTimeEnd });
    // Closing the picker without a choice leaves the former days in force.
    if (!days) return;
    // Both ends are widened to whole local days before they become UTC: 13 to 27 May asks from
    // 00:00:00 on the 13th until 23:59:59 on the 27th.
    onChooseDays({
      arriveStart: formatUtc(days.start.startOf('day')),
      arriveTimeEnd: formatUtc(days.end.endOf('day')),
    });
  };

  // The choice ALL is turned into undefined before it goes up, so the filter holds either a real
  // status or none.
  return (
    <FilterBar>
      {isCenter && (
        <DaysChip
          title={
            arriveStart && arriveTimeEnd ? `${monthDay(arriveStart)}/${monthDay(arriveTimeEnd)}` : '到店时间'
          }
          onPress={chooseDays}
        />
      )}
      <FilterChip
        title="任务状态"
        menuItems={isCenter ? taskStatusList : taskStatusList.filter(isOpen)}
        initValue="ALL"
        isClear={!!taskStatus}
        onChange={(value) => setFilters({ taskStatus: value === 'ALL' ? undefined : (value as TaskStatus) })}
        onClear={() => setFilters({ taskStatus: undefined })}
      />
      <ShopChip target="task" shop={shopInfo} onClear={() => setShopInfo(null)} />
      <TypeChip type={disinfectionType} onChange={(type) => setFilters({ disinfectionType: type })} />
      {/* The chips of the open tasks are as wide as those of all tasks. */}
      {!isCenter && <View className="flex-1" />}
    </FilterBar>
  );
}
