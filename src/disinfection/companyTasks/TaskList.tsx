/*
 * Loads one of two task lists page by page and draws each task as a card. The filters and the shop
 * from useTaskStore are joined into asked, which serves as query key, as request body and as key
 * of the list, so a changed filter begins again at page 1. A press leads on to the report or to
 * the task.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { type Ref, useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { untilEmpty } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { useTaskStore } from '@/task/shopStores/shopStores';
import { Empty } from '@/ui/components/empty/Empty';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { DisinfectionCard } from '../card/DisinfectionCard';
import { disinfectionKeys, getDisinfectionTaskList, getDisinfectionTodoTaskList } from '../disinfectionApi';
import { TaskTabEnum } from '../disinfectionEnums';
import type { DisinfectionTask } from '../types';
import type { TaskFilter } from './taskFilter';

/**
 * The rectification tab has no entry, and as the props take their tab from these keys, it cannot
 * be passed to TaskList.
 */
const lists = {
  [TaskTabEnum.待办任务]: { key: disinfectionKeys.openTasks, load: getDisinfectionTodoTaskList },
  [TaskTabEnum.任务中心]: { key: disinfectionKeys.allTasks, load: getDisinfectionTaskList },
};

interface TaskListProps {
  tab: keyof typeof lists;
  filters: TaskFilter;
  activeTabKey: TaskTabEnum;
  /** Opens the sheet that suspends a task. */
  popupRef: Ref<PopupHandle>;
}

/**
 * A task without an id falls back on its place in the list. An id of 0 is kept, since ?? passes
 * over null and undefined alone.
 */
const keyOf = ({ id }: DisinfectionTask, index: number) => id ?? index;

/** The tasks of a disinfection company: the open ones, or all. They are loaded anew whenever the list is shown. */
export function TaskList({ tab, filters, activeTabKey, popupRef }: TaskListProps) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const shopId = useTaskStore(({ shopInfo }) => shopInfo?.shopId);
  const { key, load } = lists[tab];
  // Shop '1001' gives shopIds ['1001']; no shop gives undefined, which JSON leaves out. The memo
  // keeps asked the same object until a filter or the shop changes.
  const asked = useMemo(() => ({ ...filters, shopIds: shopId ? [shopId] : undefined }), [filters, shopId]);
  // With a staleTime of 0 the pages are stale at once, so enabled turning true, by focus or by
  // tab, fetches them again. If that fails, the pages loaded before stay in the cache and can
  // still be shown.
  const query = useInfiniteQuery({
    queryKey: [key, asked],
    enabled: isFocused && activeTabKey === tab,
    staleTime: 0,
    // A missing answer counts as an empty page, so untilEmpty gets a list in either case.
    queryFn: async ({ pageParam: pageNo }) => (await load({ ...asked, pageNo }))?.data ?? [],
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });

  const open = useCallback(
    ({ id, taskStatus }: DisinfectionTask) => {
      if (id === undefined) return;
      // COMPLETE alone leads to the report. Any other status, and a missing one too, leads to the
      // task itself.
      navigation.navigate(taskStatus === 'COMPLETE' ? 'ReportDetail' : 'DisinfectionTaskDetail', { id });
    },
    [navigation],
  );
  const renderTask = useCallback(
    (task: DisinfectionTask) => (
      <View className="mx-3 mb-3">
        <DisinfectionCard
          dataSource={task}
          showExtraBottom={task.taskStatus !== 'COMPLETE'}
          popupRef={popupRef}
          onPress={open}
        />
      </View>
    ),
    [open, popupRef],
  );
  // A new key mounts PagedList afresh when the filters change, so no state of the former list is
  // carried over.
  return (
    <PagedList
      key={JSON.stringify(asked)}
      query={query}
      keyOf={keyOf}
      renderRow={renderTask}
      failure="任务加载失败"
      empty={<Empty text="暂无数据" />}
      // Open tasks move up as others are done: nobody shall sign in to the one that has come under the finger.
      hidesWhileLoading={tab === TaskTabEnum.待办任务}
    />
  );
}
