import { useCallback } from 'react';
import { View } from 'react-native';
import type { TacticsRectIssue, TodayRectIssue } from './issues/rectIssue';
import { TaskTodoRectCardItem } from './TaskTodoRectCardItem';
import { TodoList } from './TodoList';
import type { TodoTabProps } from './taskTabs';
import { useRectIssues } from './useRectIssues';

type Issue = TodayRectIssue | TacticsRectIssue;

/**
 * Joins both ids, so rows that share one of them still get different keys: 7 and 31 give "7 31".
 */
const keyOf = ({ id, issueId }: Issue) => `${id} ${issueId}`;

/** What the shop still has to put right. */
export function TaskTodoRectList(props: TodoTabProps) {
  const { isGrayUser } = props;
  const { issues, source } = useRectIssues(props);
  const renderIssue = useCallback(
    ({ item }: { item: Issue }) => <TaskTodoRectCardItem data={item} isGrayUser={isGrayUser} />,
    [isGrayUser],
  );
  return (
    <View className="flex-1 bg-page">
      <TodoList<Issue> rows={issues} source={source} renderItem={renderIssue} keyExtractor={keyOf} />
    </View>
  );
}
