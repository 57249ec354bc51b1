/*
 * Shows the report centre: a bar of filters above a paged list of reports. The filters live in
 * three places: the days in `useListDays`, the shop in the report store, and type, worksheet and
 * result in local state. On each render they are merged into one query, which serves as request,
 * as part of the cache key and as key of the list. Choices from the bar come back through
 * `change`, except the shop, which reaches the query through the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import { isEqual } from 'es-toolkit';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useReportStore } from '@/task/shopStores/shopStores';
import { useListDays } from '@/task/useListDays';
import { Empty } from '@/ui/components/empty/Empty';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useDisinfectionReportList } from '@/visit/supervisorApi/plans';
import { disinfectionKeys } from '../disinfectionApi';
import type { DisinfectionType } from '../disinfectionEnums';
import { reportTypeList } from '../disinfectionFilterOptions';
import { DaysChip, FilterBar, FilterChip, ShopChip } from '../FilterBar';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';
import type { DisinfectionReportItem } from '../types';
import { DisinfectionTaskCard } from './DisinfectionTaskCard';
import { daysUntilNow, type ReportFilters, reportQueryOf, standardWeek } from './reportFilters';
import { useReportFilterPanel } from './useReportFilterPanel';

/**
 * Kept outside the component so that the list gets the same function on each render. The report's
 * `id` steps in when there is no `sheetId`.
 */
const keyOf = ({ sheetId, id }: DisinfectionReportItem) => sheetId ?? id;

interface ReportFilterBarProps {
  filters: ReportFilters;
  onChange: (change: Partial<ReportFilters>) => void;
}

function ReportFilterBar({ filters, onChange }: ReportFilterBarProps) {
  const { shopInfo, setShopInfo } = useReportStore();
  // Kept apart from the filters, since "all types" and "no choice yet" both leave
  // `disinfectionType` undefined there.
  const [hasChosenAll, setChosenAll] = useState(false);
  const { start, end } = filters.days;
  // The panel hands over the worksheet alone; the positive choice is read from the store at that
  // moment. The panel must therefore have finished writing or clearing the store before it calls
  // back.
  const openFilterPanel = useReportFilterPanel({
    onApply: (worksheetId) =>
      onChange({ worksheetId, positive: useDisinfectionFilter.getState().reportPositive }),
  });
  const chooseDays = async () => {
    // Without days to begin with: a calendar that is confirmed untouched means today.
    const { confirm, startDate, endDate } = await showDateTimePicker({ title: '请选择时间' });
    // A cancelled calendar leaves the days alone. On 05/20, picking just 05/11 gives 05/11 -
    // 05/20, and an end before the start is moved to the start.
    if (confirm) onChange({ days: daysUntilNow(startDate, endDate) });
  };
  return (
    <FilterBar onOpenPanel={openFilterPanel}>
      <DaysChip title={`${start.format('MM/DD')} - ${end.format('MM/DD')}`} onPress={chooseDays} />
      <FilterChip
        // The chip tells apart whether the user has chosen all types, or none yet.
        title={hasChosenAll ? '全部' : '任务类型'}
        popupTitle="任务类型"
        menuItems={reportTypeList}
        onChange={(value) => {
          setChosenAll(value === 'ALL');
          // Going from no choice to "all" compares undefined with undefined: the chip's title
          // changes, but nothing is loaded.
          const disinfectionType = value === 'ALL' ? undefined : (value as DisinfectionType);
          // Told also when the menu was closed without a choice.
          if (disinfectionType !== filters.disinfectionType) onChange({ disinfectionType });
        }}
      />
      <ShopChip target="report" shop={shopInfo} onClear={() => setShopInfo(null)} />
    </FilterBar>
  );
}

/** The finished reports of a disinfection company. */
function ReportCentre() {
  const { top } = useInsets();
  // `standardWeek` is passed as a function, not as a result, so that the week can be worked out
  // anew: on 05/20 it is 05/14 - 05/20, a day later 05/15 - 05/21. Days the user has picked stay
  // as they are.
  const { days, choose } = useListDays(disinfectionKeys.reports, standardWeek);
  const [chosen, setChosen] = useState<Omit<ReportFilters, 'days'>>({});
  const shopId = useReportStore(({ shopInfo }) => shopInfo?.shopId);
  // A shop that is picked now is kept after the screen has lost the focus.
  useFocusEffect(useCallback(() => () => useReportStore.getState().setShopInfo(null), []));
  const filters = { days, ...chosen };
  // The days are widened to whole days in here, so the query stays equal from one render to the
  // next within a day. With the bare time of day in it, the key would change on every render and
  // the list would start over.
  const asked = reportQueryOf(filters, shopId);
  const query = useDisinfectionReportList<DisinfectionReportItem>(
    [disinfectionKeys.reports, shopId, asked],
    asked,
  );
  useRefetchOnFocus(query);
  const change = usePersistFn((next: Partial<ReportFilters>) => {
    // Days belong to `useListDays`, the rest to `chosen`; each part goes to its owner.
    const { days: picked, ...others } = next;
    if (picked) choose(picked);
    // A key that is present with the value undefined overwrites the old choice; that is how a
    // reset clears the worksheet and "all" clears the type. Keys that are missing keep what was
    // chosen.
    setChosen({ ...chosen, ...others });
    // The same choices load the list again too.
    if (isEqual(reportQueryOf({ ...filters, ...next }, shopId), asked)) query.refetch();
  });
  // Uses nothing from the component, hence no dependencies: the function stays the same and the
  // memoized cards are spared when just the filters' state changes.
  const renderReport = useCallback(
    (report: DisinfectionReportItem) => (
      <View className="mx-3 mb-3">
        <DisinfectionTaskCard initial={report} />
      </View>
    ),
    [],
  );
  return (
    <View className="flex-1 bg-page">
      <View className="bg-white" style={{ paddingTop: top }}>
        <Text className="py-3 text-center text-lg font-medium">报告中心</Text>
      </View>
      <ReportFilterBar filters={filters} onChange={change} />
      <PagedList
        key={JSON.stringify(asked)}
        query={query}
        keyOf={keyOf}
        renderRow={renderReport}
        failure="报告加载失败"
        empty={<Empty text="暂无报告" />}
      />
    </View>
  );
}

export const Home = WrapAuthorization(ReportCentre, '$app$disinfection$report', true);
