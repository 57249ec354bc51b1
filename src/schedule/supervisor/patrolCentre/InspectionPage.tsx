import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useReloadOnRevocation } from '@/shell/useRevocationAction';
import { formatUtc } from '@/task/formatUtc';
import { Search, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Inspection } from '@/visit/patrolCard/Inspection';
import { keyOfPatrol, type PatrolTask } from '@/visit/patrolCard/patrolTask';
import { useTaskPages } from '../../useTaskPages';
import { wholeDays } from '../../wholeDays';
import { panel } from './filterPanel';

interface Filters extends SearchValue {
  groupId?: string;
  shopIds?: string | null;
  time?: DateRange | null;
  panel?: Record<string, string | undefined>;
}

/** What the list covers until a range is picked. */
const lastDays = (): [Date, Date] => [dayjs().subtract(30, 'day').toDate(), new Date()];

const bodyOf = ({ groupId, shopIds, time, panel: chosen }: Filters) => {
  const [first, last] = wholeDays(time ?? lastDays());
  return {
    startDate: formatUtc(first ?? dayjs().subtract(30, 'day').startOf('day')),
    endDate: formatUtc(last ?? dayjs().endOf('day')),
    groupId,
    shopIds: shopIds ? [shopIds] : undefined,
    ...chosen,
  };
};

/** Patrols of the task service, from the path that says whose. */
export function InspectionPage({ url }: { url: string }) {
  const [span] = useState(lastDays);
  const search = useSearchOptions<Filters>();
  const { params } = search;
  const query = useTaskPages<PatrolTask>(['InspectionList', url, params], url, () => bodyOf(params));
  const { refetch } = query;
  useReloadOnRevocation(refetch);
  const renderTask = useCallback(
    (task: PatrolTask) => <Inspection {...task} className="mx-3" onRefresh={refetch} />,
    [refetch],
  );
  return (
    <View className="flex-1 bg-page">
      <Search
        options={[...search.options, panel]}
        value={params}
        timeInitialValue={span}
        onSearchParamsChange={(value) => search.onChange(value)}
      />
      <PagedList
        query={query}
        keyOf={keyOfPatrol}
        renderRow={renderTask}
        failure="巡检任务加载失败"
        loadingText="加载中..."
        endText="没有更多数据了"
      />
    </View>
  );
}
