import type { TaskStatistics } from '../task/records';

/** The figures of a report. */
export const Summary = (_: { data: TaskStatistics }) => null;
