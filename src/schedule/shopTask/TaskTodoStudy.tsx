import type { TodoTabProps } from './taskTabs';

export const TaskTodoStudy = (_: TodoTabProps) => null;
