/*
 * Lists transfer applications in two tabs, which share one component and differ in the request
 * they send and in the filter for people. The filters of the bar and the range of days are joined
 * into params, which go into the request, the query key and the key of PagedList, so a changed
 * filter starts a fresh list. The days are held by useListDays, apart from the other filters, and
 * change passes a new choice to both.
 */
import { useIsFocused } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { View } from 'react-native';
import { untilFewerThan } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { useUserOptions } from '@/diagnosis/diagnosisApi';
import { lastMonth, toDateRange, toDaySpan } from '@/task/daySpan';
import { Search, type SearchOption, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { useListDays } from '@/task/useListDays';
import { CheckWayCNToEnEnum } from '@/task/vocabulary/taskCommonEnums';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import {
  getTransferApproveList,
  getTransferSubmitList,
  type StrategyTransferApplication,
} from '../strategyTransferApi';
import { listKeys } from '../useDecisions';
import { ApplyItem } from './ApplyItem';
import { transferApplyStatusEnum, transferTabEnum } from './transferStatuses';

/**
 * Goes into each request and into untilFewerThan, so that the end of the list is judged by the
 * size that was asked for.
 */
const pageSize = 10;

/**
 * Both tabs open with the applications that wait for an audit, until the user picks another state
 * or clears it.
 */
const initialParams: SearchValue = { transferApplicationStatus: transferApplyStatusEnum.待审核 };

/**
 * Takes 待确认 out of the states that the bar offers; the underscore only receives the value that is
 * dropped.
 */
const { 待确认: _, ...chosenStatuses } = transferApplyStatusEnum;

const entriesOf = (codes: Readonly<Record<string, string>>) =>
  Object.entries(codes).map(([label, value]) => ({ label, value }));

const commonOptions: readonly SearchOption[] = [
  {
    dataIndex: 'transferApplicationStatus',
    placeholder: '状态',
    cancellable: true,
    itemOptions: entriesOf(chosenStatuses),
  },
  {
    dataIndex: 'taskType',
    placeholder: '任务类型',
    cancellable: true,
    itemOptions: entriesOf({ 自检任务: 'SELF', 巡检任务: 'PATROL', 点评任务: 'REVIEW' }),
  },
  {
    dataIndex: 'taskSubType',
    placeholder: '巡检类型',
    cancellable: true,
    itemOptions: entriesOf({
      到店巡检: CheckWayCNToEnEnum.到店巡检,
      食安线下稽核: CheckWayCNToEnEnum.食安线下稽核,
      诊断巡检: CheckWayCNToEnEnum.诊断巡检,
      食安稽核到店辅导: CheckWayCNToEnEnum.食安稽核到店辅导,
    }),
  },
];

const idOf = ({ id }: StrategyTransferApplication) => id;
/**
 * Defined outside the component, so the list gets the same function on every render.
 */
const renderRow = (application: StrategyTransferApplication) => <ApplyItem item={application} />;

/** The applications that the user decides on, and those that the user made. */
export const TransferApplyList = () => (
  <View className="flex-1 bg-page">
    <LibraryTabs divider>
      <LibraryTabs.TabPane key="approve" tab="我处理的" lazyRender>
        <TransferApplyTab tab={transferTabEnum.我处理的} />
      </LibraryTabs.TabPane>
      <LibraryTabs.TabPane key="submit" tab="我提交的" lazyRender>
        <TransferApplyTab tab={transferTabEnum.我提交的} />
      </LibraryTabs.TabPane>
    </LibraryTabs>
  </View>
);

function TransferApplyTab({ tab }: { tab: transferTabEnum }) {
  const isFocused = useIsFocused();
  const isOwn = tab === transferTabEnum.我提交的;
  // The people serve only the filter in the tab of applications to decide on, so the user's own
  // tab does not load them.
  const { options: people, query: loading } = useUserOptions({ enabled: !isOwn });
  const { isFetching, refetch } = loading;
  // True only while there is nothing to show yet; a refresh in the background leaves the known
  // people usable.
  const isLoading = isFetching && !loading.data;
  // isLoadingError stands for a failed first load, so a failed refresh with people at hand offers
  // no reload. During a new attempt the offer gives way to the loading state.
  const isMissing = loading.isLoadingError && !isFetching;
  // Puts the filter for people before the common ones, and only in the tab of applications to
  // decide on. The memo keeps the same array until one of its inputs changes.
  const customOptions = useMemo(() => {
    if (isOwn) return commonOptions;
    const choice = { placeholder: '人员', search: true, cancellable: true, itemOptions: people };
    const state = { loading: isLoading, reload: isMissing ? () => refetch() : undefined };
    return [{ dataIndex: 'userId', ...choice, ...state }, ...commonOptions];
  }, [isOwn, people, isLoading, isMissing, refetch]);
  const { days, choose } = useListDays(listKeys.strategy, lastMonth);
  const search = useSearchOptions({
    defaultParams: initialParams,
    customOptions,
    includeGroup: false,
    includeShop: false,
  });
  const time = toDateRange(days);
  // The service gets the days of the bar, too, once the user has changed something there.
  const params = { ...search.params, ...days, time: search.params.time && time };
  // The bar reports its whole value, so each change brings the shown days along, even when only a
  // state was picked. Cleared days, [null, null], become today in toDaySpan, so the request is not
  // left without a range.
  const change = (next: SearchValue) => {
    choose(toDaySpan(next.time as DateRange));
    search.onChange(next);
  };

  const load = isOwn ? getTransferSubmitList : getTransferApproveList;
  // The tab is part of the key, since both tabs can have equal params but load from different
  // requests. With listKeys.strategy in front, an invalidation by that prefix reaches the lists of
  // all filters.
  const query = useInfiniteQuery({
    queryKey: [listKeys.strategy, params, tab],
    queryFn: ({ pageParam }) => load({ ...params, pageNo: pageParam, pageSize }),
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(pageSize),
    // Coming back from an application loads the list again.
    enabled: isFocused,
  });
  return (
    <>
      <Search options={search.options} value={{ ...search.params, time }} onSearchParamsChange={change} />
      <PagedList
        key={JSON.stringify(params)}
        query={query}
        keyOf={idOf}
        renderRow={renderRow}
        failure="转办申请加载失败"
        endText="没有更多数据了"
        hidesWhileLoading
      />
    </>
  );
}
