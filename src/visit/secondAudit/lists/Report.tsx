import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { NotFoundScreen } from '@/shell/guard/NotFoundScreen';
import { useAuth } from '@/shell/stores/useAuth';
import type { ReportListItem } from '@/strategy/reports/ReportCard';
import { ReportRows } from '@/strategy/reports/ReportRows';
import { type ReportStatus, ReportStatusEnum } from '@/strategy/reports/reportTables';
import { lastMonth, toDateRange, toDaySpan } from '@/task/daySpan';
import { ShopFilter } from '@/task/search/ShopFilter';
import { useTaskStore } from '@/task/shopStores/shopStores';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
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

const lastDays = () => toDateRange(lastMonth());

interface TypeFilterProps {
  filters: Filters;
  setFilters: (filters: Filters) => void;
  listDays: ReturnType<typeof useListDays<DateRange>>;
}

function TypeFilter({ filters, setFilters, listDays }: TypeFilterProps) {
  return (
    <Dropdown titleTextClassName="text-xs" iconClassName="size-3">
      <Dropdown.Time
        method="Range"
        titleFormat="M/D"
        titleClassName="flex-[1.25]"
        value={listDays.days}
        initialValue={listDays.standard}
        onConfirm={listDays.choose}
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

interface ReportListProps {
  filters: Filters;
  /** None until the user has chosen one. */
  span?: DateRange;
  tab: Tab;
}

function ReportList({ filters, span, tab }: ReportListProps) {
  const navigation = useNavigation();
  const query = useTaskPages({
    queryKey: [listKey, { ...filters, span }, tab.key],
    load: tab.load<ReportListItem>,
    filters: () => ({ ...filters, ...toDaySpan(span ?? lastDays()) }),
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
      key={JSON.stringify([filters, span])}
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
  const [filters, setFilters] = useState<Filters>({});
  const listDays = useListDays(listKey, lastDays);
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
      <TypeFilter key={`filter ${tab.key}`} filters={filters} setFilters={setFilters} listDays={listDays} />
      <ReportList key={tab.key} filters={filters} span={listDays.chosen} tab={tab} />
    </View>
  );
}
