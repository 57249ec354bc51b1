import dayjs from 'dayjs';
import { pick } from 'es-toolkit';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { toDaySpan } from '@/task/daySpan';
import { ShopFilter } from '@/task/search/ShopFilter';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import { keyOfPatrol, type PatrolTask } from '@/task/visit/patrolTask';
import { kfqTaskStatusCNToEnEnum } from '@/task/vocabulary/taskCommonEnums';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { Inspection } from '../../patrolCard/Inspection';
import { getSecondAuditShopTaskList } from '../secondAuditApi';

interface Filters {
  taskStatus?: string | null;
  shopIds?: string[];
}

const taskStatusList = Object.entries(
  pick(kfqTaskStatusCNToEnEnum, ['待开始', '进行中', '已完成', '已作废', '已逾期']),
).map(([label, value]): { label: string; value: string } => ({ label, value }));

const listKey = 'secondAuditTask';

const lastDays = (): DateRange => [
  dayjs().subtract(30, 'day').startOf('day').toDate(),
  dayjs().endOf('day').toDate(),
];

interface TypeFilterProps {
  filters: Filters;
  setFilters: (filters: Filters) => void;
  listDays: ReturnType<typeof useListDays<DateRange>>;
}

function TypeFilter({ filters, setFilters, listDays }: TypeFilterProps) {
  const { taskStatus, shopIds } = filters;
  return (
    <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
      <Dropdown.Item
        cancellable
        placeholder="任务状态"
        options={taskStatusList}
        value={taskStatus}
        onChange={(status) => setFilters({ ...filters, taskStatus: status })}
      />
      <ShopFilter
        placeholder="门店"
        separator="  "
        value={shopIds?.[0]}
        onChange={(shopId) => setFilters({ ...filters, shopIds: shopId ? [shopId] : undefined })}
      />
      <Dropdown.Time
        method="Range"
        titleFormat="M/D"
        titleClassName="flex-[1.25]"
        value={listDays.days}
        initialValue={listDays.standard}
        onConfirm={listDays.choose}
      />
    </Dropdown>
  );
}

interface DealTaskProps {
  filters: Filters;
  /** None until the user has chosen one. */
  span?: DateRange;
}

function DealTask({ filters, span }: DealTaskProps) {
  const query = useTaskPages({
    queryKey: [listKey, { ...filters, span }],
    load: getSecondAuditShopTaskList<PatrolTask>,
    filters: () => ({ ...filters, ...toDaySpan(span ?? lastDays()) }),
    pageSize: 10,
    numberAfter: untilEmpty,
  });
  const { refetch } = query;
  const renderTask = useCallback(
    (task: PatrolTask) => (
      <Inspection {...task} isSecondAudit isShowShopId={false} className="mx-3" onRefresh={refetch} />
    ),
    [refetch],
  );
  return (
    <PagedList
      key={JSON.stringify([filters, span])}
      query={query}
      keyOf={keyOfPatrol}
      renderRow={renderTask}
      failure="任务加载失败"
      empty={<Text className="text-center text-sm text-hint">没有更多了～</Text>}
    />
  );
}

function AuditTask() {
  const { top } = useInsets();
  const [filters, setFilters] = useState<Filters>({});
  const listDays = useListDays(listKey, lastDays);
  return (
    <View className="flex-1 bg-page" style={{ paddingTop: top }}>
      <Text className="px-4 py-3 text-xl font-semibold">任务</Text>
      <TypeFilter filters={filters} setFilters={setFilters} listDays={listDays} />
      <DealTask filters={filters} span={listDays.chosen} />
    </View>
  );
}

/** What a second-party auditor has to do. */
export const Task = WrapAuthorization(AuditTask, '$app$secondAudit$task', true);
