/*
 * Checks that `logOf` puts the report of the issue first and marks late feedback and late audits.
 */
import type { IssueAction } from '../types';
import { logOf } from './issueLog';

/**
 * `time` begins with the last digit of the day, as in '1 08:00'.
 */
const line = (operateAction: IssueAction, time: string, isOverdue = false) => ({
  operateAction,
  createTime: `2026-05-0${time}`,
  isOverdue,
});

test('an audit is late by the hours since the feedback that it answers', () => {
  // Whole hours count: 21:59 is 12 h 59 min after 09:00, cut to 12 and in time, while 22:00 makes
  // 13. Online, 15:59 gives 6 and 16:00 gives 7.
  const processes = [
    line('PASS_ONLINE', '1 08:00'),
    line('FEED_BACK', '1 09:00', true),
    line('REJECT_OFFLINE', '1 21:59'),
    line('REJECT_OFFLINE', '1 22:00'),
    line('FEED_BACK', '2 09:00'),
    line('PASS_ONLINE', '2 15:59'),
    line('PASS_ONLINE', '2 16:00'),
  ];
  const log = logOf({ id: 1, createByName: '赵磊', createTime: '2026-05-01 07:00', processes });
  expect(log.map(({ operateAction, badge }) => `${operateAction} ${badge ?? ''}`.trim())).toEqual([
    'CREATE',
    'PASS_ONLINE',
    'FEED_BACK 逾期提交',
    'REJECT_OFFLINE',
    'REJECT_OFFLINE 审核超时',
    'FEED_BACK',
    'PASS_ONLINE',
    'PASS_ONLINE 审核超时',
  ]);
});
