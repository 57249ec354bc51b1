/*
 * Checks the tables that turn codes into labels, and the function that turns a record into what
 * the feedback form is given. The first test fixes the clock, because the label of a running task
 * depends on its two end times; the others compare plain lookups and results.
 */
import { ShopStatusEnum } from '../taskApi/taskCenterApi';
import { taskStatusText } from './selfCheckTables';
import { StrategyOperationActionCN, StrategyTaskStatus, StrategyTaskStatusCN } from './strategyTaskEnums';
import { TaskStatusEnum } from './taskCommonEnums';
import type { TaskStatus } from './taskConfigEnums';
import { formatJumpParams, OperationTypeMap, SelfTaskStatusMap } from './taskVocabulary';

/**
 * One second before and one second after the 08:00:00Z to which the test sets the clock.
 */
const past = '2024-05-01T07:59:59Z';
const ahead = '2024-05-01T08:00:01Z';

// In progress, the label moves on as the ends pass: with `end` past and `end2` ahead it is
// overdue, with both past it is closed. An `end` that is no date does not stop a past `end2` from
// closing the task.
test.each<[TaskStatus, string | undefined, string | undefined, string]>([
  ['CREATE', ahead, ahead, ''],
  ['IN_PROGRESS', ahead, ahead, '进行中'],
  ['IN_PROGRESS', past, ahead, '逾期进行中'],
  ['IN_PROGRESS', past, past, '已关闭'],
  ['IN_PROGRESS', undefined, undefined, ''],
  ['IN_PROGRESS', '未定', past, '已关闭'],
  ['EXPIRED', past, past, '逾期进行中'],
  ['OVERDUE', ahead, ahead, '已关闭'],
  ['COMPLETED', past, past, '已提交'],
])('a task that is %s until %s and %s is shown as "%s"', (taskStatus, end, end2, text) => {
  jest.setSystemTime(new Date('2024-05-01T08:00:00Z'));
  expect(taskStatusText({ taskStatus, end, end2 })).toBe(text);
});

test('each table gives a code its own label', () => {
  // The same code reads differently in two tables, so neither can stand in for the other.
  expect([OperationTypeMap.CONFIRMED, StrategyOperationActionCN.CONFIRMED]).toEqual(['确认', '确认报告']);
  expect([SelfTaskStatusMap.AUDITING, StrategyTaskStatusCN.AUDITING]).toEqual(['待审核', '待确认']);
  expect(StrategyTaskStatus.AUDIT_EXPIRED).toBe('AUDIT_EXPIRED');
  expect(TaskStatusEnum[TaskStatusEnum.waitForCheckig]).toBe('waitForCheckig');
  expect([ShopStatusEnum[8], ShopStatusEnum[5]]).toEqual(['待营业', undefined]);
});

test('the feedback form gets the members of the service that the record comes from', () => {
  const record = { id: 1, issueId: 2, shopId: '1001', createUserName: '李强', submitedUserName: '王芳' };
  // With `true` the form gets the record's own `id` 1; with `false`, below, it gets `issueId` 2.
  expect(formatJumpParams({ ...record, reformMustUpload: true, allowAlbum: 'ALLOW' }, true)).toEqual({
    id: 1,
    username: '李强',
    rectifyMustUpload: true,
    allowAlbum: 'ALLOW',
  });
  const older = (patrolTaskTypeSub: string) => formatJumpParams({ ...record, patrolTaskTypeSub }, false);
  expect(older('DAILY_DISINFECTION')).toMatchObject({ type: 'feedback', id: 2, tips: undefined });
  expect(older('EXIGENCY_DISINFECTION')).toMatchObject({ tips: expect.stringContaining('7天内') });
});
