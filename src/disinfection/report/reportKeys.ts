import type { ServiceId } from '@/task/types';

/** Under which `useSummaryDrafts` keeps the summary of a task's report until that is submitted. */
export const summaryKey = (taskId: ServiceId) => `disinfection ${taskId}`;
