/*
 * Gives the list of open rectifications in one shape, whichever service holds them. Both queries
 * are set up at each render, because hooks may not depend on a condition, and `isGrayUser` decides
 * which of them may load. After a pull the list is loaded first and the two counts are invalidated
 * afterwards.
 */
import { delay } from 'es-toolkit';
import { useShopId } from '@/shell/stores/useShopId';
import { rectTaskCountKey, useQueryTodayRectList } from '@/task/taskApi/rectifications';
import { strategyTodoIssuesKey, useQueryShopTodoRectifyTaskTactics } from '@/task/taskApi/shopTacticsApi';
import { useClient } from '@/ui/hooks/useClient';
import { rectificationCountKey } from '@/visit/supervisorApi/counts';
import type { TacticsRectIssue, TodayRectIssue } from './issues/rectIssue';
import type { TodoSource } from './TodoList';
import { TaskTabListEnum, type TodoTabProps } from './taskTabs';
import { useSlowPull } from './useSlowPull';
import { strategySource, useStrategyList } from './useStrategyList';
import type { StrategyOptions } from './useTodoTasks';

/** The shop's open rectifications at the task service; they load while their own tab is shown. */
export function useTacticsShopTodoRectifyTask({ isTacticsSign, activeKey }: StrategyOptions) {
  const shopId = useShopId();
  // Without a shop, or while another tab is shown, the query does not load by itself.
  const query = useQueryShopTodoRectifyTaskTactics<TacticsRectIssue>({
    params: { shopId: shopId ?? '' },
    queryKey: [strategyTodoIssuesKey, shopId, activeKey],
    enabled: !!shopId && isTacticsSign && activeKey === TaskTabListEnum.待办整改_新,
  });
  return { ...useStrategyList(query), tacticsTodoRectifyTaskList: query.data ?? [] };
}

/** The shop's open rectifications of one service. */
export function useRectIssues({ activeKey, isGrayUser }: TodoTabProps) {
  const hasShop = !!useShopId();
  const older = useQueryTodayRectList<TodayRectIssue>({ enabled: hasShop && !isGrayUser });
  const strategy = useTacticsShopTodoRectifyTask({ isTacticsSign: isGrayUser, activeKey });
  const { invalidateQueries } = useClient();

  /** What counts rectifications elsewhere, and above this list. */
  const countAgain = () => {
    invalidateQueries([rectificationCountKey]);
    invalidateQueries([rectTaskCountKey]);
  };
  // `refetch` runs even where `enabled` is false, so the shop has to be checked again here.
  const reloadOlder = async () => {
    if (hasShop) await older.refetch();
  };
  const olderPull = useSlowPull(async () => {
    await reloadOlder();
    countAgain();
  });

  if (isGrayUser) {
    const source = strategySource(strategy);
    // Takes the place of the plain refresh in `pull` alone; `reload` keeps the plain one and
    // leaves the counts as they are. The counts follow 200 ms after the list has settled.
    const onRefresh = async () => {
      await strategy.onRefresh();
      await delay(200);
      countAgain();
    };
    return {
      issues: strategy.tacticsTodoRectifyTaskList,
      source: { ...source, pull: { ...source.pull, onRefresh } },
    };
  }
  // With older data at hand a failed load does not count as failed, so the list stays on show.
  const source: TodoSource = {
    isLoading: older.isLoading,
    hasFailed: older.isError && older.data === undefined,
    reload: reloadOlder,
    pull: olderPull,
  };
  return { issues: older.data ?? [], source };
}
