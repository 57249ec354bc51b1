/** The first element of the keys under which the parts of a task are cached. */
export const strategyKeys = {
  info: 'queryStrategyTaskInfo',
  reviewSummary: 'queryStrategyTaskReviewSummary',
  worksheets: 'queryStrategyTaskWorksheet',
  statistics: 'queryStrategyTaskStatistics',
  exam: 'queryGetExamDetail',
} as const;
