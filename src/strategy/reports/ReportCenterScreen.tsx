/*
 * Shows a tab of self-check reports and a tab of patrol reports, each with its own filters and
 * paged rows. The user's role decides whether the lists are those of a shop or of a supervisor. In
 * ReportList, the days and the other filters are joined into one value that feeds the search bar,
 * the query key and the request body. Pressing a row opens the detail screen of its kind, and for
 * a shop's patrols also hands over the key by which the list can be refreshed.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { Search, type SearchOption, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { useListDays } from '@/task/useListDays';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import type { ReportListItem } from './ReportCard';
import { ReportRows } from './ReportRows';
import { filterPanels, lastWeek, toListQuery } from './reportFilters';
import { type reportLists, shopPatrolReportsKey, useReportPages } from './reportListApi';

interface ReportListProps {
  /** Begins the key of its pages. */
  name: string;
  /**
   * Picks the address that is asked; reportType picks the filter panel, the look of the cards and
   * the detail screen.
   */
  list: keyof typeof reportLists;
  reportType: 'patrol' | 'self';
  /** The shop confirms reports, and its list follows. */
  isForShop: boolean;
}

/** The reports of one kind, with filters of their own. */
function ReportList({ name, list, reportType, isForShop }: ReportListProps) {
  const navigation = useNavigation();
  const { options: common } = useSearchOptions();
  const { days, standard, choose } = useListDays<DateRange>(name, lastWeek);
  const [held, setHeld] = useState<SearchValue>({});
  // `time` comes last, so the chosen days win over anything of that name in `held`.
  const filters = { ...held, time: days };
  const options = useMemo<SearchOption[]>(
    () => [
      ...common,
      { type: 'Button', dataIndex: 'filter', divider: true, itemOptions: filterPanels[reportType] },
    ],
    [common, reportType],
  );
  // The filters are part of the key, so each choice has pages of its own, while `name` alone is a
  // prefix that matches them all. The body is built anew for each page request.
  const query = useReportPages(list, [name, filters], () => toListQuery(filters));

  // The detail screens are opened by the base task, not by the row's own id.
  const open = ({ baseTaskId: taskId, reportStatus }: ReportListItem) => {
    if (reportType === 'self') {
      navigation.navigate('SelfTaskDetailStrategy', { taskId, hasReviewReport: true });
      return;
    }
    // For a shop, a report in WAITING_CONFIRM passes isReportRefresh as true and a CONFIRMED one
    // as false; both pass the key. For others the spread of `false` adds nothing.
    navigation.navigate('PatrolTaskDetailStrategy', {
      taskId,
      hasReviewReport: true,
      ...(isForShop && { isReportRefresh: reportStatus === 'WAITING_CONFIRM', refreshQueryKey: name }),
    });
  };
  return (
    <>
      <Search
        options={options}
        value={filters}
        timeInitialValue={standard}
        onSearchParamsChange={({ time, ...others }) => {
          // The search bar hands over all values at once. The days go to their own store and the
          // rest replaces `held` as a whole, so a cleared filter does not linger.
          choose(time as DateRange);
          setHeld(others);
        }}
      />
      <ReportRows key={JSON.stringify(filters)} query={query} reportType={reportType} onPress={open} />
    </>
  );
}

/** The finished reports of self-checks and patrols. */
export function ReportCenterScreen() {
  const isForShop = !useRoleKinds().isBrandStaff;
  const owner = isForShop ? 'shop' : 'supervisor';
  // A change between shop and supervisor changes the key of the tabs, which mounts them afresh and
  // drops the filters held for the former role.
  return (
    <View className="flex-1 bg-page">
      <LibraryTabs key={owner} divider indicatorWidth={30}>
        <LibraryTabs.TabPane key="self" tab="自检" lazyRender>
          <ReportList
            name={`${owner}SelfReportList`}
            list={`${owner}Self`}
            reportType="self"
            isForShop={isForShop}
          />
        </LibraryTabs.TabPane>
        <LibraryTabs.TabPane key="patrol" tab="巡检" lazyRender>
          <ReportList
            name={isForShop ? shopPatrolReportsKey : 'supervisorPatrolReportList'}
            list="patrol"
            reportType="patrol"
            isForShop={isForShop}
          />
        </LibraryTabs.TabPane>
      </LibraryTabs>
    </View>
  );
}
