/*
 * Lists the self-check tasks of one shop page by page beneath a search bar. `SelfInspection` reads
 * the shop for which the user acts and mounts `TaskList` for it, which keeps the picked days in
 * `useListDays` and the other filters in `useSearchOptions`. Both states go into the query key and
 * the request body, and into the key of the `PagedList`, so a changed filter mounts a new list
 * instead of adding rows to the old one.
 */
import dayjs from 'dayjs';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import { formatUtc } from '@/task/formatUtc';
import { filterGroup } from '@/task/search/filterGroups';
import { Search, type SearchOption, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { centreListKey } from '@/task/taskApi/taskCenterApi';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { Empty } from '@/ui/components/empty/Empty';
import { wholeDays } from '../wholeDays';
import { SelfCheck } from './SelfCheck';
import type { SelfCheckTask } from './selfCheckTask';

interface Filters extends SearchValue {
  taskCycleType?: string;
  shopIds?: string | null;
  custom?: { taskStatus?: string };
}

const cycles: SearchOption[] = [
  {
    dataIndex: 'taskCycleType',
    placeholder: '类型',
    cancellable: true,
    itemOptions: [
      { label: '日任务', value: 'DAILY' },
      { label: '周任务', value: 'WEEKLY' },
      { label: '月任务', value: 'MONTHLY' },
      { label: '季任务', value: 'QUARTERLY' },
    ],
  },
];

/**
 * What is picked here arrives nested under `custom`, as the `Filters` type shows, and not beside
 * `taskCycleType`.
 */
const panel: SearchOption = {
  type: 'Button',
  dataIndex: 'custom',
  divider: true,
  itemOptions: [
    filterGroup('自检状态', 'taskStatus', {
      待开始: 'WAITING_START',
      进行中: 'RUNNING',
      已完成: 'COMPLETED',
      已作废: 'CANCELED',
      已过期: 'EXPIRED',
      逾期进行中: 'EXPIRED_RUNNING',
    }),
  ],
};

const reach = 8;

/** Eight days back and ahead, which the list covers until a range is picked. */
const nearDays = (): [Date, Date] => [
  dayjs().subtract(reach, 'day').toDate(),
  dayjs().add(reach, 'day').toDate(),
];

const keyOf = ({ id }: SelfCheckTask) => id;

const renderTask = (task: SelfCheckTask) => <SelfCheck {...task} hasReviewReport={false} />;

function TaskList({ shopId }: { shopId: string }) {
  // `span` stays empty until the user picks a range, while `days` and `standard` give the search
  // bar something to show.
  const { days, standard, chosen: span, choose } = useListDays(centreListKey, () => wholeDays(nearDays()));
  const search = useSearchOptions<Filters>({
    customOptions: cycles,
    includeGroup: false,
  });
  const filters = { ...search.params, time: days };
  // The key holds `span` and not the computed bounds: `nearDays` reads the clock at each call, so
  // its dates would make a new key on each render.
  const query = useTaskPages<SelfCheckTask>({
    queryKey: [centreListKey, { ...search.params, span, shopId }],
    load: (body) => http.post('/jx-api/shop/selfTaskCenter', body),
    filters: () => {
      // With no range picked, the bounds are reckoned from the clock when this runs: on the 20th
      // they reach from the 12th to the 28th.
      const [startTime, endTime] = span ? wholeDays(span) : nearDays();
      // The spread comes first so that the keys after it win. The status is lifted out of `custom`
      // to the top level of the body.
      return {
        ...search.params,
        time: span,
        taskStatus: search.params.custom?.taskStatus,
        startTime: formatUtc(startTime),
        endTime: formatUtc(endTime),
        // Whatever shop is chosen above: the list is that of the shop for which the user acts.
        shopId,
      };
    },
  });
  return (
    <View className="flex-1">
      <Search
        options={[...search.options, panel]}
        value={filters}
        timeInitialValue={standard}
        onSearchParamsChange={({ time, ...others }) => {
          // The range goes to its own state and is taken out of `others`, so the search params
          // never hold a second copy of it.
          choose(time as DateRange);
          search.onChange(others);
        }}
      />
      <PagedList
        key={JSON.stringify([search.params, span])}
        query={query}
        keyOf={keyOf}
        renderRow={renderTask}
        failure="自检任务加载失败"
        loadingText=""
        endText="没有更多数据了"
      />
    </View>
  );
}

/** The self-checks of the shop, with filters that begin anew when the user acts for another one. */
export function SelfInspection() {
  const shopId = useShopId();
  // Without a shop `TaskList` is not mounted, so its hooks do not run and no list is requested.
  return shopId ? <TaskList key={shopId} shopId={shopId} /> : <Empty text="暂无任务" />;
}
