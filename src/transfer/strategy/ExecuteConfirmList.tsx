/*
 * Lists transferred tasks page by page under a search bar. The chosen days and the other filters
 * are held by two hooks and merged into one set of parameters, which forms the query key, the
 * request and the key of the list. A change in the search bar is split up again and returned to
 * the two holders. The query runs while the screen has focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { untilFewerThan } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { lastMonth, toDateRange, toDaySpan } from '@/task/daySpan';
import { Search, type SearchOption, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { TaskTransferStatus } from '@/task/taskApi/rectificationSteps';
import { useListDays } from '@/task/useListDays';
import { getTransferConfirmList, type TransferConfirmItem } from '../strategyTransferApi';
import { listKeys } from '../useDecisions';
import { ExecuteItem } from './ExecuteItem';

/**
 * The request and the test for a further page both use it, which keeps them in step.
 */
const pageSize = 10;

interface Params extends SearchValue {
  groupId?: string;
  /** The one shop that is chosen; the service takes a list. */
  shopIds?: string | null;
  transferApplicationStatus?: TaskTransferStatus;
}

/**
 * The panel's values live under custom in the search value, keyed by the titleKey, so both names
 * must match what value and change use.
 */
const statusPanel: SearchOption = {
  type: 'Button',
  dataIndex: 'custom',
  divider: true,
  itemOptions: [
    {
      title: '状态',
      titleKey: 'transferApplicationStatus',
      items: [
        { label: '待确认', value: TaskTransferStatus.待确认 },
        { label: '转办待审核', value: TaskTransferStatus.转办待审核 },
        { label: '已处理', value: TaskTransferStatus.已处理 },
        { label: '已取消', value: TaskTransferStatus.已取消 },
      ],
    },
  ],
};

/**
 * Kept outside the component, like renderRow, so the list gets the same functions in every render.
 */
const idOf = ({ id }: TransferConfirmItem) => id;
const renderRow = (item: TransferConfirmItem) => <ExecuteItem ItemData={item} />;

/** The tasks that came to the user, to confirm and to carry out. */
export function ExecuteConfirmList() {
  const isFocused = useIsFocused();
  const { days, choose } = useListDays(listKeys.periods, lastMonth);
  const { options, params: held, onChange } = useSearchOptions<Params>({ shopLabelSeparator: '-' });
  // The days are spread last and win over a field of the same name among the held filters.
  const params = { ...held, ...days };
  const { groupId, shopIds, transferApplicationStatus } = held;
  // Rebuilds the nested shape that Search works with from the flat parameters.
  const value = {
    time: toDateRange(days),
    groupId,
    shopIds,
    custom: { transferApplicationStatus },
  };
  const change = (next: SearchValue) => {
    // The cast relies on Search handing back the shape it was given as value.
    const { time, groupId: group, shopIds: shop, custom } = next as unknown as typeof value;
    choose(toDaySpan(time));
    // Flattens the panel: custom: { transferApplicationStatus } becomes a
    // transferApplicationStatus beside shopIds and groupId.
    onChange({ shopIds: shop, groupId: group, ...custom });
  };

  // The parameters are part of the key, so each set of filters has its own cached pages.
  // Invalidating the leading key alone reaches them all.
  const query = useInfiniteQuery({
    queryKey: [listKeys.periods, params],
    // The single shop is wrapped here, so a shopIds of "12" goes out as ["12"]; null goes out as
    // undefined.
    queryFn: ({ pageParam }) =>
      getTransferConfirmList({
        ...params,
        shopIds: shopIds ? [shopIds] : undefined,
        pageSize,
        pageNo: pageParam,
      }),
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
    // Coming back from a task loads the list again.
    enabled: isFocused,
  });
  // The list is keyed by the serialised parameters, so a changed filter mounts a new list instead
  // of reusing the old one with its state.
  return (
    <View className="flex-1 bg-page">
      <Search
        options={[...options, statusPanel]}
        value={value}
        onSearchParamsChange={change}
        timeInitialValue={null}
        hasTimeBounds={false}
        titleTextClassName="text-[13px]"
      />
      <PagedList
        key={JSON.stringify(params)}
        query={query}
        keyOf={idOf}
        renderRow={renderRow}
        failure="任务加载失败"
        endText="没有更多数据了"
        hidesWhileLoading
      />
    </View>
  );
}
