import { isPast } from '@/task/clock';
import { shownTask } from '../useSelfStore';
import type { ExternalProductMap } from './useRecognizeResult';

/** The products of a worksheet of the task on screen that have no expiry time still ahead, by name. */
const getOverdueTaskDetail = (worksheetIndex: number) => {
  const categories = shownTask().worksheets?.[worksheetIndex]?.categories ?? [];
  const overdue: ExternalProductMap = {};
  for (const { content, taskItemId, expirationTimes } of categories.flatMap(
    (each) => each.validityDtos ?? [],
  )) {
    const isOverdue = (expirationTimes ?? []).every(({ instant }) => isPast(instant));
    if (isOverdue) overdue[content] = [...(overdue[content] ?? []), { taskItemId }];
  }
  return overdue;
};

export const useTaskExtend = () => ({ getOverdueTaskDetail });
