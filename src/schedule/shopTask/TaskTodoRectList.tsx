import type { TodoTabProps } from './taskTabs';

export const TaskTodoRectList = (_: TodoTabProps) => null;
