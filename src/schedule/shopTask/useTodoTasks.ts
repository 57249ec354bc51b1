import { noop } from 'es-toolkit';
import { useCallback } from 'react';
import { useShopId } from '@/shell/stores/useShopId';
import { strategyTodoTasksKey, useQueryShopTodoTaskTactics } from '@/task/taskApi/shopTacticsApi';
import { useQueryTaskList } from '@/task/taskApi/taskLists';
import { useTaskRefresh } from '@/task/taskApi/useTaskRefresh';
import type { TodoSource } from './TodoList';
import { TaskTabListEnum, type TodoTabProps } from './taskTabs';
import { tacticsTaskListTabList, taskListTabList } from './todoTasks';
import { useSlowPull } from './useSlowPull';
import { strategySource, useStrategyList } from './useStrategyList';

export interface StrategyOptions {
  /** Whether the task service is asked at all. */
  isTacticsSign: boolean;
  activeKey: string;
}

/** The shop's open self-checks at the task service; they load while their own tab is shown. */
export function useTacticsShopTodoTask({ isTacticsSign, activeKey }: StrategyOptions) {
  const shopId = useShopId();
  const query = useQueryShopTodoTaskTactics({
    params: { shopId: shopId ?? '' },
    queryKey: [strategyTodoTasksKey, shopId, activeKey],
    enabled: !!shopId && isTacticsSign && activeKey === TaskTabListEnum.待办任务_新,
    // Another list that is shown for the first time finds the answer there.
    refetchOnMount: false,
  });
  return { ...useStrategyList(query), tacticsTodoTaskList: query.data ?? [] };
}

/** The shop's open tasks of one service, one answer for all lists that show them. */
export function useTodoTasks({ activeKey, isGrayUser }: TodoTabProps) {
  const hasShop = !!useShopId();
  const older = useQueryTaskList({ enabled: hasShop && !isGrayUser, refetchOnMount: false });
  const strategy = useTacticsShopTodoTask({ isTacticsSign: isGrayUser, activeKey });
  const { updateQueryTaskList } = useTaskRefresh();
  const { refetch } = older;
  const { onRefresh } = strategy;

  const reloadOlder = useCallback(async () => {
    if (hasShop) await refetch();
  }, [hasShop, refetch]);
  /** For a routine task that has changed: both services may list it. */
  const handleUpdate = useCallback(
    () => Promise.all([updateQueryTaskList(), isGrayUser && onRefresh()]),
    [updateQueryTaskList, isGrayUser, onRefresh],
  );
  const olderPull = useSlowPull(updateQueryTaskList);

  if (isGrayUser) {
    return {
      kinds: tacticsTaskListTabList,
      tasks: strategy.tacticsTodoTaskList,
      source: strategySource(strategy),
      reload: onRefresh,
      handleUpdate,
    };
  }
  const source: TodoSource = {
    isLoading: older.isLoading,
    hasFailed: older.isError && older.data === undefined,
    reload: () => updateQueryTaskList().catch(noop),
    pull: olderPull,
  };
  return {
    kinds: taskListTabList,
    tasks: older.data?.selfTaskCenterDetailDtoList,
    source,
    reload: reloadOlder,
    handleUpdate,
  };
}
