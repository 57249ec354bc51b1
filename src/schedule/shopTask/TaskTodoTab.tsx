/*
 * Splits the open tasks of one service into an inner row of tabs, one for each kind that
 * `useTodoTasks` returns. The tab's own props are passed on unchanged, and each `TaskTodoList`
 * adds only its status to pick its tasks.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { TaskTodoList } from './TaskTodoList';
import type { TodoTabProps } from './taskTabs';
import { useTodoTasks } from './useTodoTasks';

/** The shop's open tasks of one service by their kind. */
export function TaskTodoTab(props: TodoTabProps) {
  const { kinds, reload } = useTodoTasks(props);

  useFocusEffect(
    useCallback(() => {
      // Runs at each return to the screen, and again if `reload` changes while it is in focus. The
      // braces drop the result, since a focus effect may return nothing but a cleanup function.
      reload();
    }, [reload]),
  );

  return (
    <LibraryTabs tabAlign="left" textClassName="text-sm" textActiveClassName="text-sm">
      {kinds.map(({ label, name, status }) => (
        <LibraryTabs.TabPane key={name} tab={label} lazyRender>
          <View className="flex-1 bg-page">
            <TaskTodoList {...props} status={status} />
          </View>
        </LibraryTabs.TabPane>
      ))}
    </LibraryTabs>
  );
}
