import { useIsFocused, useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useLayoutEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { timeText } from '@/task/clock';
import { formatUtc } from '@/task/formatUtc';
import { useListDays } from '@/task/useListDays';
import { Empty } from '@/ui/components/empty/Empty';
import { Icon } from '@/ui/components/icon/Icon';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { Text } from '@/ui/components/text/Text';
import type { Person } from '../people/PersonList';
import { StatusText } from '../StatusText';
import { listKeys } from '../useDecisions';
import {
  ApplyTypeEnum,
  type FoodSafeApplication,
  isPeriodChange,
  statusesOf,
  FoodSafeApplyForTabKeys as Tab,
  useInfiniteFoodSafeApplyList,
} from './foodSafeApplyApi';
import { type ApplyDays, type FoodSafeFilters, TypeFilter } from './TypeFilter';

const tabs = [Tab.我处理的, Tab.我提交的];

/** What every tab starts with; the applicant stays. */
const startOfTab: FoodSafeFilters = { status: 'TO_BE_AUDITED' };

const lastSevenDays = (): ApplyDays => ({
  applyTimeBegin: formatUtc(dayjs().subtract(6, 'day').startOf('day')),
  applyTimeEnd: formatUtc(dayjs().endOf('day')),
});

/** Applications to change a coaching task: its period, or who carries it out. */
export function FoodSafeEditApply() {
  const { type } = useScreenParams<'WorkExecuteEditApply'>();
  const navigation = useNavigation();
  const isPeriod = isPeriodChange(type);
  useLayoutEffect(() => {
    if (type) navigation.setOptions({ title: isPeriod ? '任务执行时段修改申请' : '食安到店辅导转交申请' });
  }, [navigation, type, isPeriod]);

  const [tab, setTab] = useState(Tab.我处理的);
  const [filters, setFilters] = useState(startOfTab);
  const { days, choose } = useListDays(listKeys.foodSafe, lastSevenDays);
  const [applicant, setApplicant] = useState<Person>();
  const change = (next: Partial<FoodSafeFilters>) => setFilters((held) => ({ ...held, ...next }));
  const turnTo = (next: Tab) => {
    // A swipe tells the same tab many times.
    if (next === tab) return;
    setTab(next);
    change(startOfTab);
    choose();
  };
  return (
    <View className="flex-1 bg-page">
      <Tabs
        className="bg-white"
        tabs={tabs.map((key) => Tab[key])}
        onTabChange={turnTo}
        extra={
          <TypeFilter
            key={tab}
            type={type}
            filters={filters}
            days={days}
            hasApplicant={tab === Tab.我处理的}
            applicant={applicant}
            onChange={change}
            onChooseDays={choose}
            onApplicantChange={(person) => {
              setApplicant(person);
              change({ applyUserId: person?.userId });
            }}
          />
        }
      >
        {tabs.map((key) => (
          <View key={key} className="flex-1">
            {key === tab && <FoodEditApplyList tab={tab} type={type} filters={{ ...filters, ...days }} />}
          </View>
        ))}
      </Tabs>
    </View>
  );
}

interface FoodEditApplyListProps {
  tab: Tab;
  type?: string;
  filters: FoodSafeFilters & ApplyDays;
}

const idOf = ({ id }: FoodSafeApplication) => id;

function FoodEditApplyList({ tab, type, filters }: FoodEditApplyListProps) {
  const isFocused = useIsFocused();
  const types = isPeriodChange(type)
    ? [ApplyTypeEnum.执行时段修改申请]
    : [ApplyTypeEnum.执行人员调整申请, 'OVER_72_HOURS_ARRIVE_SHOP'];
  const params = { pageSize: 10, types, ...filters, onlyMySubmitted: tab === Tab.我提交的 };
  const query = useInfiniteFoodSafeApplyList({
    queryKey: [listKeys.foodSafe, params],
    params,
    // Coming back from an application loads the list again.
    enabled: isFocused,
  });
  const renderRow = useCallback(
    (application: FoodSafeApplication) => <ApplicationRow application={application} type={type} />,
    [type],
  );
  return (
    <PagedList
      key={JSON.stringify(filters)}
      query={query}
      keyOf={idOf}
      renderRow={renderRow}
      failure="申请加载失败"
      empty={<Empty text="暂无数据" />}
      hidesWhileLoading
    />
  );
}

interface ApplicationRowProps {
  application: FoodSafeApplication;
  /** Of the list: it says which words the states have. */
  type?: string;
}

function ApplicationRow({ application, type }: ApplicationRowProps) {
  const { id, createUserName, createTime, status } = application;
  const navigation = useNavigation();
  const look = statusesOf(type).find(({ value }) => value === status);
  return (
    <Pressable
      role="button"
      className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3 active:opacity-60"
      onPress={() => navigation.navigate('WorkExecuteEditApplyDetail', { id, type })}
    >
      <View className="flex-row items-center justify-between gap-3">
        <Text className="flex-1 font-medium">{createUserName}</Text>
        <StatusText look={look} />
      </View>
      <View className="flex-row items-center justify-between">
        <Text className="text-sm text-caption">申请时间：{timeText(createTime, 'YYYY-MM-DD HH:mm:ss')}</Text>
        <Icon name="chevron-small-right" />
      </View>
    </Pressable>
  );
}
