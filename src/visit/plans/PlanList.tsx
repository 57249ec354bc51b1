/*
 * Shows the plans of one status in pages, under a bar of filters and above a button for creating
 * one, which needs a permission. The filters shared through `useInspectPlan` and the plan type
 * kept here become the request's parameters, and these are part of the query key, so changing
 * either asks for another list. The checkbox for own plans works differently: it hides rows that
 * are already loaded. The rows and the filter panel get the same `reload`.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { ScreenFooter } from '@/components/ScreenFooter';
import { report } from '@/shell/report';
import { usePermission } from '@/shell/roles/permissionHooks';
import { SchedulePermissionEnum } from '@/shell/routes/permissions/supervisorPermission';
import { useAuth } from '@/shell/stores/useAuth';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { type PatrolPlan, type PlanStatus, useSupervisorPlanList } from '../supervisorApi/plans';
import { Empty } from './Empty';
import { isOwn } from './planRules';
import { TaskItem } from './TaskItem';
import { useFilterPanel } from './useFilterPanel';
import { useInspectPlan } from './useInspectPlan';
import { planListKey, useSupervisorTask } from './useSupervisorTask';

const planTypes = [
  { value: 'All', name: '全部' },
  { value: 'NORMAL', name: '到店巡检' },
  { value: 'FOOD_SAFETY_NORMAL', name: '食安线下稽核' },
];
/**
 * Sent when no type or 'All' is chosen; 'All' itself exists only in the menu and never goes into a
 * request.
 */
const everyType = ['NORMAL', 'FOOD_SAFETY_NORMAL'];

/**
 * Turns the filters into a query, and into a text by which the caller can tell one set of filters
 * from another.
 */
const usePlans = (status: PlanStatus, planType: string | undefined, isActive: boolean) => {
  const { inspector, taskId, worksheetId } = useInspectPlan();
  // An id of 0 means that the filter is not set, and its field is left out. With only worksheet 5
  // chosen, the request holds `pageSize`, `status`, both plan types and `worksheetId: 5`.
  const params = {
    pageSize: 20,
    status,
    planTypeList: planType && planType !== 'All' ? [planType] : everyType,
    ...(inspector !== 0 && { createUserId: inspector }),
    ...(taskId !== 0 && { planId: taskId }),
    ...(worksheetId !== 0 && { worksheetId }),
  };
  // A list that comes to the front again is loaded again.
  const isShown = useIsFocused() && isActive;
  // With the parameters in the key each set of filters has its own result, so a slow answer to
  // earlier filters cannot take the place of the current list.
  const query = useSupervisorPlanList([planListKey, status, params], params, isShown);
  // `asked` goes into the React key of `PagedList`: other filters mount a new list instead of
  // continuing the old one's state.
  return { asked: JSON.stringify(params), query };
};

const keyOf = ({ id }: PatrolPlan) => id;

interface PlanListProps {
  status: PlanStatus;
  isActive: boolean;
  /** Takes the filters of all lists away. */
  onReset: () => void;
}

export function PlanList({ status, isActive, onReset }: PlanListProps) {
  const navigation = useNavigation();
  const { checkPartPermission } = usePermission();
  const userId = useAuth(({ user }) => user?.shUserId);
  const { updateQuerySupervisorPlanList: reload } = useSupervisorTask();
  const [onlyMine, setOnlyMine] = useState(false);
  // Undefined until a type is chosen; the button then reads "计划类型" rather than "全部", though both
  // ask for the same plans.
  const [planType, setPlanType] = useState<string>();
  const { asked, query } = usePlans(status, planType, isActive);
  const showPanel = useFilterPanel({ onConfirm: reload, onReset });

  const chooseType = async () => {
    const { value } = await actionSheet({
      title: '请选择计划类型',
      selectedValue: planType,
      menuItems: planTypes,
    });
    // A result without a value keeps the type chosen before.
    if (value) setPlanType(value);
  };
  const flipOnlyMine = () => {
    setOnlyMine(!onlyMine);
    if (status === 'WAIT_START') reload();
  };
  const create = () => {
    if (status === 'PROCESS') report({ type: 'ability', page: '计划管理', abilityButton: '创建计划' });
    navigation.navigate('WebView', { url: '/tasks/patrol/create', form: 'RN' });
  };

  // Tested on loaded rows, so the box does not change the request's parameters. It keeps its
  // identity until the box or the user changes.
  const isShown = useCallback((plan: PatrolPlan) => !onlyMine || isOwn(plan, userId), [onlyMine, userId]);
  // Stays the same function as long as `reload` does, which also lets the memoized `TaskItem` skip
  // renders.
  const renderPlan = useCallback(
    (plan: PatrolPlan) => <TaskItem task={plan} handleRefresh={reload} />,
    [reload],
  );

  return (
    <View className="flex-1">
      <View className="h-11 flex-row items-center gap-4 bg-white px-3">
        <Checkbox className="mr-auto" label="只查看我创建的计划" value={onlyMine} onChange={flipOnlyMine} />
        <Pressable
          role="button"
          className="h-full flex-row items-center gap-1 active:opacity-60"
          onPress={chooseType}
        >
          <Text className="text-sm">
            {planTypes.find(({ value }) => value === planType)?.name ?? '计划类型'}
          </Text>
          <Icon name="arrowDown" className="size-3 stroke-muted-foreground" />
        </Pressable>
        <Pressable role="button" className="h-full justify-center active:opacity-60" onPress={showPanel}>
          <Text className="text-sm">筛选</Text>
        </Pressable>
      </View>
      <PagedList
        key={`${asked} ${onlyMine}`}
        query={query}
        keyOf={keyOf}
        renderRow={renderPlan}
        isShown={isShown}
        failure="计划加载失败"
        empty={<Empty />}
      />
      {checkPartPermission([SchedulePermissionEnum.计划管理_创建计划]) && (
        <ScreenFooter>
          <SubmitButton className="flex-1" title="创建计划" onPress={create} />
        </ScreenFooter>
      )}
    </View>
  );
}
