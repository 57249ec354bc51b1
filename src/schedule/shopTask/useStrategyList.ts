/*
 * Gives a query of the task service a refresh that checks for a shop, and shapes the result for
 * the list component. `strategySource` takes what `useStrategyList` returns, and its
 * `isRefetching` drives both the cover and the pull's spinner.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useShopId } from '@/shell/stores/useShopId';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { TodoSource } from './TodoList';

interface StrategyQuery {
  isLoading: boolean;
  isRefetching: boolean;
  isError: boolean;
  data: unknown;
  onRefresh: () => Promise<void>;
}

/** Such a query as its list needs it. */
export const strategySource = ({
  isLoading,
  isRefetching,
  isError,
  data,
  onRefresh,
}: StrategyQuery): TodoSource => ({
  isLoading,
  hasFailed: isError && data === undefined,
  isCovered: isRefetching,
  reload: onRefresh,
  pull: { refreshing: isRefetching, onRefresh },
});

/** What a list of the task service adds to its query. */
export function useStrategyList<Row>(query: UseQueryResult<Row[]>) {
  const shopId = useShopId();
  const { isLoading, isRefetching, refetch } = query;
  // `refetch` would run even on a disabled query, so a missing shop is caught here and the user
  // told instead.
  const onRefresh = useCallback(async () => {
    if (shopId) await refetch();
    else showToast({ title: '刷新失败 请稍后再试~', icon: 'none' });
  }, [shopId, refetch]);
  return { ...query, isRefetching, isListDataLoading: isLoading || isRefetching, onRefresh };
}
