import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { http } from '@/shell/http/HTTPClient';
import { useReloadOnRevocation } from '@/shell/useRevocationAction';
import { formatUtc } from '@/task/formatUtc';
import { Search, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { useTaskPages } from '@/task/useTaskPages';
import { keyOfPatrol, type PatrolTask } from '@/task/visit/patrolTask';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Inspection } from '@/visit/patrolCard/Inspection';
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

const bodyOf = ({ groupId, shopIds, panel: chosen }: Filters, span?: DateRange | null) => {
  const [first, last] = wholeDays(span ?? lastDays());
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
  const [days] = useState(lastDays);
  const search = useSearchOptions<Filters>({ defaultParams: { time: days } });
  const { time, ...others } = search.params;
  // Until a range is picked the list goes on to the present day.
  const span = time === days ? null : time;
  const query = useTaskPages<PatrolTask>({
    queryKey: ['InspectionList', url, { ...others, span }],
    load: (body) => http.post(url, body),
    filters: () => bodyOf(others, span),
  });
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
        value={search.params}
        timeInitialValue={days}
        onSearchParamsChange={(value) => search.onChange(value)}
      />
      <PagedList
        key={JSON.stringify(search.params)}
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
