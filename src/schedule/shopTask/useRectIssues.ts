import { delay } from 'es-toolkit';
import { useShopId } from '@/shell/stores/useShopId';
import { rectTaskCountKey, useQueryTodayRectList } from '@/task/taskApi/rectifications';
import { todoRectifyTaskTacticsKey, useQueryShopTodoRectifyTaskTactics } from '@/task/taskApi/shopTacticsApi';
import { useClient } from '@/ui/hooks/useClient';
import { rectificationCountKey } from '@/visit/supervisorApi/counts';
import type { TacticsRectIssue, TodayRectIssue } from './issues/rectIssue';
import type { TodoSource } from './TodoList';
import { TaskTabListEnum, type TodoTabProps } from './taskTabs';
import { useSlowPull } from './useSlowPull';
import { tacticsSource, useTacticsList } from './useTacticsList';
import type { TacticsOptions } from './useTodoTasks';

/** The shop's open rectifications at the task service; they load while their own tab is shown. */
export function useTacticsShopTodoRectifyTask({ isTacticsSign, activeKey }: TacticsOptions) {
  const shopId = useShopId();
  const query = useQueryShopTodoRectifyTaskTactics<TacticsRectIssue>({
    params: { shopId: shopId ?? '' },
    queryKey: [todoRectifyTaskTacticsKey, shopId, activeKey],
    enabled: !!shopId && isTacticsSign && activeKey === TaskTabListEnum.待办整改_新,
  });
  return { ...useTacticsList(query), tacticsTodoRectifyTaskList: query.data ?? [] };
}

/** The shop's open rectifications of one service. */
export function useRectIssues({ activeKey, isGrayUser }: TodoTabProps) {
  const hasShop = !!useShopId();
  const older = useQueryTodayRectList<TodayRectIssue>({ enabled: hasShop && !isGrayUser });
  const tactics = useTacticsShopTodoRectifyTask({ isTacticsSign: isGrayUser, activeKey });
  const { invalidateQueries } = useClient();

  /** What counts rectifications elsewhere, and above this list. */
  const countAgain = () => {
    invalidateQueries([rectificationCountKey]);
    invalidateQueries([rectTaskCountKey]);
  };
  const reloadOlder = async () => {
    if (hasShop) await older.refetch();
  };
  const olderPull = useSlowPull(async () => {
    await reloadOlder();
    countAgain();
  });

  if (isGrayUser) {
    const source = tacticsSource(tactics);
    const onRefresh = async () => {
      await tactics.onRefresh();
      await delay(200);
      countAgain();
    };
    return {
      issues: tactics.tacticsTodoRectifyTaskList,
      source: { ...source, pull: { ...source.pull, onRefresh } },
    };
  }
  const source: TodoSource = {
    isLoading: older.isLoading,
    hasFailed: older.isError && older.data === undefined,
    reload: reloadOlder,
    pull: olderPull,
  };
  return { issues: older.data ?? [], source };
}
