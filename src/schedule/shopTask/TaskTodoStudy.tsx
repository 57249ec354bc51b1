/*
 * Lists the studies the user still has to do and reloads them when the active tab changes or the
 * list is pulled. Loading and pulling share `reload`, which does nothing without a shop. Opening a
 * study runs through `useOpenStudy`, whose `opening` id marks the one row that is busy.
 */
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { useShopId } from '@/shell/stores/useShopId';
import { useQueryToStudy } from '@/task/taskApi/studies';
import { useClient } from '@/ui/hooks/useClient';
import { rectificationCountKey } from '@/visit/supervisorApi/counts';
import { useOpenStudy } from './issues/useOpenStudy';
import { TaskTodoStudyItem, type UserStudyDetail } from './TaskTodoStudyItem';
import { TodoList } from './TodoList';
import type { TodoTabProps } from './taskTabs';
import { useSlowPull } from './useSlowPull';

const keyOf = ({ id }: UserStudyDetail) => String(id);

/** What the user has to learn for the shop's rectifications. */
export function TaskTodoStudy({ activeKey, isGrayUser }: TodoTabProps) {
  const hasShop = !!useShopId();
  const { data, isLoading, isError, refetch } = useQueryToStudy<UserStudyDetail>(
    // The effect below loads it.
    { enabled: hasShop, refetchOnMount: false },
    isGrayUser,
  );
  // `refetch` ignores `enabled`, so the check for a shop has to be repeated here.
  const reload = useCallback(async () => {
    if (hasShop) await refetch();
  }, [hasShop, refetch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the tab loads the list again.
  useEffect(() => {
    reload();
  }, [activeKey, reload]);

  const { invalidateQueries } = useClient();
  // The list is loaded first, and only then is the count for this tab marked as outdated.
  const pull = useSlowPull(async () => {
    await reload();
    invalidateQueries([rectificationCountKey, activeKey]);
  });
  const { opening, openStudy } = useOpenStudy(isGrayUser);
  // `opening` is a dependency because the busy state is part of a row. When it changes, `FlatList`
  // gets a new `renderItem` and draws the rows again, but the memoized items whose props stayed
  // the same skip their render.
  const renderStudy = useCallback(
    ({ item }: { item: UserStudyDetail }) => (
      <TaskTodoStudyItem
        data={item}
        isGrayUser={isGrayUser}
        isOpening={item.id === opening}
        onOpen={openStudy}
      />
    ),
    [isGrayUser, opening, openStudy],
  );
  // A failed reload counts as a failure only if there is no data. Otherwise the rows from before
  // stay on the screen.
  return (
    <View className="flex-1 bg-page">
      <TodoList
        rows={data ?? []}
        source={{ isLoading, hasFailed: isError && data === undefined, reload, pull }}
        renderItem={renderStudy}
        keyExtractor={keyOf}
      />
    </View>
  );
}
