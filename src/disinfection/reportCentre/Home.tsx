import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { usePageRows } from '@/components/usePageRows';
import { useReportStore } from '@/home/shopStores';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { Empty } from '@/ui/components/empty/Empty';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { useDisinfectionReportList } from '@/visit/supervisorApi/plans';
import { disinfectionKeys } from '../disinfectionApi';
import type { DisinfectionType } from '../disinfectionEnums';
import { reportTypeList } from '../disinfectionFilterOptions';
import { DaysChip, FilterBar, FilterChip, ShopChip } from '../FilterBar';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';
import type { DisinfectionReportItem } from '../types';
import { DisinfectionTaskCard } from './DisinfectionTaskCard';
import { daysUntilNow, lastWeek, type ReportFilters, reportQueryOf } from './reportFilters';
import { useFilterPanel } from './useFilterPanel';

const keyOf = ({ sheetId, id }: DisinfectionReportItem) => sheetId ?? id;

interface ReportFilterBarProps {
  filters: ReportFilters;
  onChange: (change: Partial<ReportFilters>) => void;
}

function ReportFilterBar({ filters, onChange }: ReportFilterBarProps) {
  const { shopInfo, setShopInfo } = useReportStore();
  const [hasChosenAll, setChosenAll] = useState(false);
  const { start, end } = filters.days ?? lastWeek();
  const openFilterPanel = useFilterPanel({
    onApply: (worksheetId) =>
      onChange({ worksheetId, positive: useDisinfectionFilter.getState().reportPositive }),
  });
  const chooseDays = async () => {
    const { confirm, startDate, endDate } = await showDateTimePicker({
      title: '请选择时间',
      startDate: start,
      endDate: end,
    });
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
          onChange({ disinfectionType: value === 'ALL' ? undefined : (value as DisinfectionType) });
        }}
      />
      <ShopChip target="report" shop={shopInfo} onClear={() => setShopInfo(null)} />
    </FilterBar>
  );
}

/** The finished reports of a disinfection company. */
function ReportCentre() {
  const { top } = useInsets();
  const [filters, setFilters] = useState<ReportFilters>({});
  /** Another day begins another span. */
  const [, setToday] = useState('');
  const shopId = useReportStore(({ shopInfo }) => shopInfo?.shopId);
  useFocusEffect(
    useCallback(() => {
      setToday(new Date().toDateString());
      // A shop that is picked now is kept after the screen has lost the focus.
      return () => useReportStore.getState().setShopInfo(null);
    }, []),
  );
  const asked = reportQueryOf(filters, shopId);
  const { data, ...query } = useDisinfectionReportList<DisinfectionReportItem>(
    [disinfectionKeys.reports, shopId, asked],
    asked,
  );
  const pages = usePageRows(data);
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
      <ReportFilterBar
        filters={filters}
        onChange={(change) => setFilters((now) => ({ ...now, ...change }))}
      />
      <PagedList
        query={{ ...query, data: pages }}
        keyOf={keyOf}
        renderRow={renderReport}
        failure="报告加载失败"
        empty={<Empty text="暂无报告" />}
      />
    </View>
  );
}

export const Home = WrapAuthorization(ReportCentre, '$app$disinfection$report', true);
