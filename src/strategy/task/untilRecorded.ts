import type { QueryClient } from '@tanstack/react-query';
import { untilTimeSaved } from '@/task/expiry/untilTimeSaved';
import type { StrategyCheckItem } from './records';
import { strategyKeys } from './strategyKeys';
import { hasStatus } from './submitting';
import { noticeTaskDetail, TaskDetailNotice } from './taskEvents';

/**
 * Tries to record expiry times of a product for as long as the user wants, and its worksheet takes them. Once a colleague
 * has submitted that, the task is loaded again.
 */
export const untilRecorded = <Result>(
  client: QueryClient,
  { baseTaskId, worksheetId }: Pick<StrategyCheckItem, 'baseTaskId' | 'worksheetId'>,
  record: () => Promise<Result>,
) =>
  untilTimeSaved(record, async () => {
    const isSubmitted = await hasStatus(baseTaskId, worksheetId, 'SUBMITTED');
    if (isSubmitted) {
      // The colleague may have finished the task with it.
      client.invalidateQueries({ queryKey: [strategyKeys.info] });
      noticeTaskDetail(TaskDetailNotice.TaskDetailUpdateWorksheet);
    }
    return isSubmitted;
  });
