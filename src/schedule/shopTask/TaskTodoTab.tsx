import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { TaskTodoList } from './TaskTodoList';
import { todoTabs } from './todoTasks';
import { useTodoTasks } from './useTodoTasks';

/** The shop's open self-checks by their cycle. */
export function TaskTodoTab() {
  const { refetch, isEnabled } = useTodoTasks();

  useFocusEffect(
    useCallback(() => {
      if (isEnabled) refetch();
    }, [isEnabled, refetch]),
  );

  return (
    <LibraryTabs tabAlign="left" textClassName="text-sm" textActiveClassName="text-sm">
      {todoTabs.map(({ label, name, status }) => (
        <LibraryTabs.TabPane key={name} tab={label} lazyRender>
          <View className="flex-1 bg-page">
            <TaskTodoList status={status} />
          </View>
        </LibraryTabs.TabPane>
      ))}
    </LibraryTabs>
  );
}
