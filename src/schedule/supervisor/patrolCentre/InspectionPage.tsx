import dayjs from 'dayjs';
import { useCallback } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { http } from '@/shell/http/HTTPClient';
import { formatUtc } from '@/task/formatUtc';
import { Search, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import { keyOfPatrol, type PatrolTask } from '@/task/visit/patrolTask';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Inspection } from '@/visit/patrolCard/Inspection';
import { wholeDays } from '../../wholeDays';
import { panel } from './filterPanel';

interface Filters extends SearchValue {
  groupId?: string;
  shopIds?: string | null;
  panel?: Record<string, string | undefined>;
}

/** What the list covers until a range is picked. */
const lastDays = () => wholeDays([dayjs().subtract(30, 'day').toDate(), new Date()]);

const bodyOf = ({ groupId, shopIds, panel: chosen }: Filters, span?: DateRange) => {
  const [first, last] = wholeDays(span ?? lastDays());
  return {
    startDate: formatUtc(first ?? dayjs().subtract(30, 'day').startOf('day')),
    endDate: formatUtc(last ?? dayjs().endOf('day')),
    groupId,
    shopIds: shopIds ? [shopIds] : undefined,
    ...chosen,
  };
};

const listKey = 'InspectionList';

/** Patrols of the task service, from the path that says whose. */
export function InspectionPage({ url }: { url: string }) {
  // Until a range is picked the list goes on to the present day.
  const { days, standard, chosen: span, choose } = useListDays(listKey, lastDays);
  const search = useSearchOptions<Filters>();
  const query = useTaskPages<PatrolTask>({
    queryKey: [listKey, url, { ...search.params, span }],
    load: (body) => http.post(url, body),
    filters: () => bodyOf(search.params, span),
  });
  const { refetch } = query;
  const renderTask = useCallback(
    (task: PatrolTask) => <Inspection {...task} className="mx-3" onRefresh={refetch} />,
    [refetch],
  );
  return (
    <View className="flex-1 bg-page">
      <Search
        options={[...search.options, panel]}
        value={{ ...search.params, time: days }}
        timeInitialValue={standard}
        onSearchParamsChange={({ time, ...others }) => {
          choose(time as DateRange);
          search.onChange(others);
        }}
      />
      <PagedList
        key={JSON.stringify([search.params, span])}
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
