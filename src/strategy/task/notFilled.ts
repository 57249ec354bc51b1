import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** How a report counts the items that were not answered. */
export const NotFilledItemHandleType = {
  SET_FULL_SCORE: 'SET_FULL_SCORE',
  SET_NOT_APPLY: 'SET_NOT_APPLY',
} as const;
export type NotFilledItemHandleType = CodeOf<typeof NotFilledItemHandleType>;
