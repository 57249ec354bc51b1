import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { View } from 'react-native';
import { formatUtc } from '@/task/formatUtc';
import { cn } from '@/ui/cn';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type DisinfectionType, type TaskStatus, TaskTabEnum } from '../disinfectionEnums';
import { taskStatusList, taskTypeList } from '../disinfectionFilterOptions';
import { pickDays } from '../pickDays';
import { useTaskStore } from '../stores/useTaskStore';
import type { TaskFilter } from './taskFilter';

interface TypeFilterProps {
  filters: TaskFilter;
  activeTabKey: TaskTabEnum;
  setFilters: (change: Partial<TaskFilter>) => void;
}

const isOpen = ({ value }: { value: string }) => value !== 'COMPLETE' && value !== 'CLOSE';
const codeOf = <Code extends string>(value?: string) => (value === 'ALL' ? undefined : (value as Code));

const chip = 'flex-1 justify-center px-1';
const chipText = 'text-xs';

/** Narrows the company's tasks. Give it the tab as its key: each tab begins with all of them. */
export function TypeFilter({ filters, activeTabKey, setFilters }: TypeFilterProps) {
  const navigation = useNavigation();
  const { shopInfo, setShopInfo } = useTaskStore();
  const { run } = useRunOnce();
  const isCenter = activeTabKey === TaskTabEnum.任务中心;
  const { arriveStart, arriveTimeEnd, taskStatus, disinfectionType } = filters;
  const monthDay = (day: string) => dayjs(day).format('MM-DD');

  const chooseDays = async () => {
    const days = await pickDays({ start: arriveStart, end: arriveTimeEnd });
    if (!days) return;
    setFilters({
      arriveStart: formatUtc(days.start.startOf('day')),
      arriveTimeEnd: formatUtc(days.end.endOf('day')),
    });
  };

  return (
    <View className="flex-row gap-1 bg-white px-2 py-2">
      {isCenter && (
        <TypeSelected
          className={cn(chip, 'flex-[1.45]')}
          textClassName={chipText}
          title={
            arriveStart && arriveTimeEnd ? `${monthDay(arriveStart)}/${monthDay(arriveTimeEnd)}` : '到店时间'
          }
          onPress={() => run(chooseDays)}
        />
      )}
      <TypeSelected
        className={chip}
        textClassName={chipText}
        title="任务状态"
        menuItems={isCenter ? taskStatusList : taskStatusList.filter(isOpen)}
        initValue="ALL"
        isClear={!!taskStatus}
        onChange={(value) => setFilters({ taskStatus: codeOf<TaskStatus>(value) })}
        onClear={() => setFilters({ taskStatus: undefined })}
      />
      <TypeSelected
        className={chip}
        textClassName={chipText}
        title={shopInfo?.shopName || '全部门店'}
        isClear={!!shopInfo}
        onPress={() => navigation.navigate('ShopSelection', { notEditOverallType: 'task' })}
        onClear={() => setShopInfo(null)}
      />
      <TypeSelected
        className={chip}
        textClassName={chipText}
        title="任务类型"
        menuItems={taskTypeList}
        initValue="ALL"
        isClear={!!disinfectionType}
        onChange={(value) => setFilters({ disinfectionType: codeOf<DisinfectionType>(value) })}
        onClear={() => setFilters({ disinfectionType: undefined })}
      />
      {/* The chips of the open tasks are as wide as those of all tasks. */}
      {!isCenter && <View className="flex-1" />}
    </View>
  );
}
