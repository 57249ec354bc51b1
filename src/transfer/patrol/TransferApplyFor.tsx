/*
 * Lists transfer applications in three tabs, narrowed by filters and a span of days. The days come
 * from useListDays and the other filters from local state; merged, they form the query key, the
 * request and the list's key, so any change to them leads to a different list. Switching tabs
 * resets the applicant and the confirmation statuses but keeps the rest.
 */
import { useIsFocused } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { toDaySpan } from '@/task/daySpan';
import { useListDays } from '@/task/useListDays';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { type TransferApplication, useInfiniteTransferApplicationList } from '../patrolTransferApi';
import { ApplyForStatusEnum, ConfirmStatusesEnum, TransferApplyForTabKeys as Tab } from '../transferStates';
import { listKeys } from '../useDecisions';
import { ApplicationRow } from './ApplicationRow';
import { type ApplicationFilters, TypeFilter } from './TypeFilter';

/**
 * Order on the screen. The label is Tab[key], the enum member's own name, so renaming a member
 * changes what the user reads.
 */
const tabs = [Tab.我处理的, Tab.权限外转办, Tab.我提交的];

/** What a tab starts with; the other filters stay as they are. */
const filtersOfTab = (tab: Tab): Partial<ApplicationFilters> => ({
  userId: undefined,
  confirmStatuses: tab === Tab.权限外转办 ? [ConfirmStatusesEnum.待确认] : undefined,
});

/**
 * Six days back plus today makes seven: on the 10th the span starts with the 4th.
 */
const lastSevenDays = () => toDaySpan([dayjs().subtract(6, 'day').toDate(), null]);

const idOf = ({ id }: TransferApplication) => id;

/** The applications that concern the user: to decide on, to take over, and their own. */
export function TransferApplyFor() {
  const params = useScreenParams<'TransferApplyFor'>();
  const isFocused = useIsFocused();
  const [tab, setTab] = useState(Tab.我处理的);
  const { days, standard, choose } = useListDays(listKeys.patrol, lastSevenDays);
  // Runs on the first render only, so a status from the route sets the starting filter and later
  // choices are not overwritten by it.
  const [held, setHeld] = useState<ApplicationFilters>(() => ({
    pageSize: 10,
    status: params?.status ?? ApplyForStatusEnum.待审核,
    ...filtersOfTab(tab),
  }));
  const filters = { ...held, ...days };
  const query = useInfiniteTransferApplicationList({
    queryKey: [listKeys.patrol, tab, filters],
    params: { tabKey: tab, ...filters },
    // Coming back from an application loads the list again.
    enabled: isFocused,
  });
  const { startDate, endDate } = days;
  // Merges into the latest state. A filter is cleared by passing it as undefined; leaving it out
  // keeps the old value.
  const change = (next: Partial<ApplicationFilters>) => setHeld((now) => ({ ...now, ...next }));
  const renderRow = useCallback(
    (application: TransferApplication) => (
      <ApplicationRow application={application} tabKey={tab} start={startDate} end={endDate} />
    ),
    [tab, startDate, endDate],
  );
  return (
    <View className="flex-1 bg-page">
      <LibraryTabs
        divider
        indicatorWidth={50}
        activeKey={String(tab)}
        onChange={(key) => {
          // The tabs report string keys, so '1' has to become 1 again. The handler goes on with
          // next because tab still holds the previous value here.
          const next: Tab = Number(key);
          setTab(next);
          change(filtersOfTab(next));
        }}
      >
        {tabs.map((key) => (
          <LibraryTabs.TabPane key={String(key)} tab={Tab[key]} />
        ))}
      </LibraryTabs>
      <TypeFilter
        tab={tab}
        filters={held}
        days={days}
        standard={standard}
        onChooseDays={choose}
        onChange={change}
      />
      <PagedList
        key={JSON.stringify([tab, filters])}
        query={query}
        keyOf={idOf}
        renderRow={renderRow}
        failure="转办申请加载失败"
      />
    </View>
  );
}
