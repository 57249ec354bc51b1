import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { NotFoundScreen } from '@/shell/guard/NotFoundScreen';
import { useAuth } from '@/shell/stores/useAuth';
import type { ReportListItem } from '@/strategy/reports/ReportCard';
import { ReportRows } from '@/strategy/reports/ReportRows';
import { type ReportStatus, ReportStatusEnum } from '@/strategy/reports/reportTables';
import { type DaySpan, lastMonth, toDateRange, toDaySpan } from '@/task/daySpan';
import { ShopFilter } from '@/task/search/ShopFilter';
import { useTaskStore } from '@/task/shopStores/shopStores';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import { Empty } from '@/ui/components/empty/Empty';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { getReportListByManger, getReportListBySelf } from '../secondAuditApi';

export enum ReportTabEnum {
  我处理的 = 0,
  我管辖的 = 1,
}

const tabs = [
  { key: ReportTabEnum.我处理的, code: '$app$secondAudit$report$deal', load: getReportListBySelf },
  { key: ReportTabEnum.我管辖的, code: '$app$secondAudit$report$manage', load: getReportListByManger },
];
type Tab = (typeof tabs)[number];

interface Filters {
  shopIds?: string[];
  reportStatus?: ReportStatus | null;
}

const statuses = (['待确认', '已确认'] as const).map((label) => ({ label, value: ReportStatusEnum[label] }));

const listKey = 'secondAuditReport';

interface TypeFilterProps {
  filters: Filters;
  setFilters: (filters: Filters) => void;
  days: DaySpan;
  /** The days that a reset restores. */
  standard: DaySpan;
  onChooseDays: (days: DaySpan) => void;
}

function TypeFilter({ filters, setFilters, days, standard, onChooseDays }: TypeFilterProps) {
  return (
    <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
      <Dropdown.Time
        method="Range"
        titleFormat="M/D"
        titleClassName="flex-[1.25]"
        value={toDateRange(days)}
        initialValue={toDateRange(standard)}
        onConfirm={(span) => onChooseDays(toDaySpan(span))}
      />
      <ShopFilter
        search
        placeholder="门店"
        separator="  "
        value={filters.shopIds?.[0]}
        onChange={(shopId) => setFilters({ ...filters, shopIds: shopId ? [shopId] : undefined })}
      />
      <Dropdown.Item
        cancellable
        placeholder="报告状态"
        options={statuses}
        value={filters.reportStatus}
        onChange={(reportStatus) => setFilters({ ...filters, reportStatus })}
      />
    </Dropdown>
  );
}

function ReportList({ filters, tab }: { filters: Filters & DaySpan; tab: Tab }) {
  const navigation = useNavigation();
  const query = useTaskPages({
    queryKey: [listKey, filters, tab.key],
    load: tab.load<ReportListItem>,
    filters: () => filters,
    pageSize: 10,
    numberAfter: untilEmpty,
  });
  const open = ({ baseTaskId: taskId, reportStatus }: ReportListItem) =>
    navigation.navigate('PatrolTaskDetailStrategy', {
      taskId,
      isReportRefresh: reportStatus === ReportStatusEnum.待确认,
      refreshQueryKey: listKey,
      hasReviewReport: true,
    });
  return (
    <ReportRows
      key={JSON.stringify(filters)}
      query={query}
      empty={<Empty text="暂无数据" />}
      reportType="patrol"
      onPress={open}
    />
  );
}

/** The reports of second-party audits. */
export function Report() {
  const { top } = useInsets();
  const codes = useAuth(({ currentPrivilege }) => currentPrivilege);
  const permitted = tabs.filter(({ code }) => codes.includes(code));
  const { days, standard, choose } = useListDays(listKey, lastMonth);
  const [filters, setFilters] = useState<Filters>({});
  const [chosen, setChosen] = useState<string>();
  const tab = permitted.find(({ key }) => String(key) === chosen) ?? permitted[0];

  useFocusEffect(useCallback(() => () => useTaskStore.getState().setShopInfo(null), []));

  if (!tab) return <NotFoundScreen logout />;
  const change = (key: string) => {
    setChosen(key);
    // The other tab has other shops and states.
    setFilters({});
  };
  return (
    <View className="flex-1 bg-page" style={{ paddingTop: top }}>
      <Text className="px-4 py-3 text-xl font-semibold">报告中心</Text>
      <LibraryTabs activeKey={String(tab.key)} onChange={change}>
        {permitted.map(({ key }) => (
          <LibraryTabs.TabPane key={key} tab={ReportTabEnum[key]} />
        ))}
      </LibraryTabs>
      <TypeFilter
        key={`filter ${tab.key}`}
        filters={filters}
        setFilters={setFilters}
        days={days}
        standard={standard}
        onChooseDays={choose}
      />
      <ReportList key={tab.key} filters={{ ...filters, ...days }} tab={tab} />
    </View>
  );
}
