import { submitsLoaded } from '@/task/answering/submits';
import { playServices } from '../../../jest/services';
import type { StrategyTaskInfo } from './records';
import { confirmReport, finishPatrol, finishReview, finishSelfTask, taskSubmitKey } from './submitting';

const review = { baseTaskId: 7, notFilledItemHandleType: 'SET_FULL_SCORE' } as const;

test.each<[string, () => Promise<unknown>, string, Partial<StrategyTaskInfo>]>([
  ['a self-check', () => finishSelfTask(7), 'self/submit', { taskStatus: 'COMPLETED' }],
  ['a patrol', () => finishPatrol({ taskId: 7 }), 'patrol/submit', { reportStatus: 'WAITING_CONFIRM' }],
  ['a review', () => finishReview(review), 'review-submit', { reviewStatus: 'REVIEWED' }],
  ['a confirmation', () => confirmReport(7), 'patrol/confirm', { reportStatus: 'CONFIRMED' }],
])('%s whose reply was lost is sent once, also when the worksheets load', async (_, send, path, info) => {
  let isLineDead = false;
  const sent = playServices((request) => {
    isLineDead ||= request.path.endsWith(path);
    if (isLineDead) throw new Error('no network');
    return { code: 200, result: request.path.endsWith('base-info') ? { taskId: 7, ...info } : true };
  });
  await expect(send()).rejects.toThrow();
  isLineDead = false;
  submitsLoaded(taskSubmitKey(7, ''), performance.now() + 1);
  await send();
  expect(sent.filter((request) => request.path.endsWith(path))).toHaveLength(1);
});
