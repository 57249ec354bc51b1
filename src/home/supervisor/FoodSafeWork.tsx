/*
 * Lists four kinds of waiting coaching work with their counts and drops the kinds with nothing in
 * them. One query supplies all the counts; two rows open a page in the WebView, the other two the
 * application list for their type.
 */
import { useNavigation } from '@react-navigation/native';
import { ApplyTypeEnum, useQueryFoodSafeWorkCount } from '@/transfer/foodSafe/foodSafeApplyApi';
import { useFocusedQuery } from '../shared/useFocusedQuery';
import { coachingTasksPage } from './coachingPages';
import { WaitingRows } from './WaitingRows';

/** What waits in the food-safety coaching of shops. */
export function FoodSafeWork() {
  const navigation = useNavigation();
  const { data } = useQueryFoodSafeWorkCount(useFocusedQuery('foodSafeWorkCount'));
  // Returns the press handler instead of navigating, since the rows are built during render.
  const openPage = (url: string) => () => navigation.navigate('WebView', { url });
  const openApplications = (type: string) => () => navigation.navigate('WorkExecuteEditApply', { type });
  const rows = [
    {
      title: '执行时段确认',
      count: data?.exePeriodNotConfirmCount || 0,
      onPress: openPage('tasks/execute/confirm'),
    },
    {
      title: '食安稽核到店辅导任务',
      count: data?.taskPendingCount || 0,
      onPress: openPage(coachingTasksPage),
    },
    {
      title: '任务执行时段修改申请',
      count: data?.exePeriodChangeApplyPendingCount || 0,
      onPress: openApplications(ApplyTypeEnum.执行时段修改申请),
    },
    {
      title: '任务执行人员调整申请',
      count: data?.exeStaffAdjustmentApplyPendingCount || 0,
      onPress: openApplications(ApplyTypeEnum.执行人员调整申请),
    },
  ].filter(({ count }) => count !== 0);
  // Before the reply every count falls back to 0, so the filter leaves no rows and the whole block
  // stays hidden.
  return rows.length ? <WaitingRows title="食安稽核到店辅导任务" rows={rows} /> : null;
}
