/*
 * Shows the shop's disinfection reports under a bar of filters. The screen holds type, company and
 * worksheet in its own state and takes the days from useListDays; both are merged into one object
 * for the list. That object is part of the query key and becomes the request body, so a changed
 * filter leads to another query with pages of its own. Without a shop no reports are asked for and
 * the empty text stands in.
 */
import { useNavigation } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { disinfectionTypeMap } from '@/disinfection/disinfectionDisplayTables';
import { getDisinfectionReportList } from '@/disinfection/disinfectionReportApi';
import { formatTime } from '@/disinfection/processes';
import type { DisinfectionReportItem } from '@/disinfection/types';
import { useShopId } from '@/shell/stores/useShopId';
import { useListDays } from '@/task/useListDays';
import { Empty } from '@/ui/components/empty/Empty';
import { ArchiveRow } from '../ArchiveRow';
import { bodyOf, lastSevenDays, type ReportDays, type ShopReportFilters } from './reportFilters';
import { TypeFilter } from './TypeFilter';

const listKey = 'disinfectionRecordsReport';

const noReports = <Empty text="暂无数据" />;

/**
 * Kept outside the component because PagedList gathers its rows anew whenever this function
 * changes.
 */
const keyOf = ({ id }: DisinfectionReportItem) => id;

interface ReportListProps {
  shopId: string;
  filters: ShopReportFilters & ReportDays;
}

function ReportList({ shopId, filters }: ReportListProps) {
  const navigation = useNavigation();
  const query = useInfiniteQuery({
    queryKey: [listKey, shopId, filters],
    // An answer without data counts as an empty page, since TanStack Query treats undefined from a
    // query function as a failure.
    queryFn: async ({ pageParam: pageNo }) =>
      (await getDisinfectionReportList({ ...bodyOf(filters), shopId, pageNo }))?.data ?? [],
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });
  const renderReport = useCallback(
    ({ id, disinfectionType, reportCreateTime }: DisinfectionReportItem) => (
      <ArchiveRow
        title={(disinfectionType && disinfectionTypeMap[disinfectionType]) ?? ''}
        note={formatTime(reportCreateTime, undefined, '-')}
        onPress={() => navigation.navigate('ReportDetail', { id })}
      />
    ),
    [navigation],
  );
  // The key mounts a new list when a filter changes, so it starts at the top. Undefined values
  // drop out of the JSON, so a cleared filter counts like one never set.
  return (
    <PagedList
      key={JSON.stringify(filters)}
      query={query}
      keyOf={keyOf}
      renderRow={renderReport}
      failure="报告加载失败"
      empty={noReports}
    />
  );
}

/** What disinfection companies have reported of the shop. */
export function DisinfectionReport() {
  const shopId = useShopId();
  const { days, choose } = useListDays(listKey, lastSevenDays);
  const [filters, setFilters] = useState<ShopReportFilters>({});
  return (
    <View className="flex-1 bg-page">
      <TypeFilter
        filters={filters}
        days={days}
        onChooseDays={choose}
        onChange={(change) => setFilters((now) => ({ ...now, ...change }))}
      />
      {shopId ? <ReportList shopId={shopId} filters={{ ...filters, ...days }} /> : noReports}
    </View>
  );
}
