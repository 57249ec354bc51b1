import type { ServiceId } from '@/task/types';

/** Under which `useSummaryDrafts` keeps the summary of a task's report until that is submitted. */
export const summaryKey = (taskId: ServiceId) => `disinfection ${taskId}`;

/** Under which the submit of a task's report is known while it is under way. */
export const reportSubmitKey = (taskId?: ServiceId) => `disinfection report ${taskId}`;
