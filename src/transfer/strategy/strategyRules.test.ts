/*
 * Tests the rules behind the transfer screens as plain functions: who may decide, what a card
 * offers, where the user goes on, and how durations and days are worked out. The tables for
 * decisions and steps start from a complete base record and name only what differs in each case.
 */
import { toDaySpan } from '@/task/daySpan';
import type { StrategyTransferDetail, TransferConfirmItem } from '../strategyTransferApi';
import { strategyDecisionsOn } from './decisions';
import { extensionText, timeLeft } from './durations';
import { stepsOf, wayOn } from './executeSteps';

/**
 * Waits for an audit, was made by user 1 and is audited by role 103.
 */
const application: Partial<StrategyTransferDetail> = {
  transferApplicationStatus: 'CREATED',
  applicantInfo: { userId: 1 },
  auditRoles: [103],
};

// The last column joins the decisions in the order of the buttons. Role ids are compared without
// conversion, so the text "103" does not match the number 103 and allows nothing.
test.each<[string, Partial<StrategyTransferDetail>, userId: number, roleIds: (number | string)[], string]>([
  ['the applicant', {}, 1, [101], '取消'],
  ['an auditor', {}, 2, [101, 103], '驳回 同意'],
  ['an applicant who audits', {}, 1, [103], '取消 驳回 同意'],
  ['a holder of a role id of another kind', {}, 2, ['103'], ''],
  ['an auditor after the decision', { transferApplicationStatus: 'APPROVED' }, 2, [103], ''],
  ['an auditor of a task to confirm', { transferApplicationStatus: 'WAITING_CONFIRM' }, 2, [103], ''],
  ['somebody else', { applicantInfo: undefined, auditRoles: undefined }, 2, [103], ''],
])('%s may do: %j', (_who, change, userId, roleIds, allowed) => {
  expect(strategyDecisionsOn({ ...application, ...change }, { userId, roleIds }).join(' ')).toBe(allowed);
});

/**
 * A handled transfer of a task that has not started; unchanged, it offers 去处理.
 */
const received = (change: Partial<TransferConfirmItem>): TransferConfirmItem => ({
  id: 1,
  taskId: 2,
  transferApplicationStatus: 'APPROVED',
  taskStatus: 'WAITING_START',
  taskSubType: 'NORMAL',
  signType: 'SYSTEM',
  ...change,
});

test.each<[Partial<TransferConfirmItem>, string]>([
  [{}, '去处理'],
  [{ taskSubType: 'VIDEO' }, ''],
  [{ taskSubType: 'FOOD_SAFETY_VIDEO', taskStatus: 'RUNNING' }, ''],
  [{ transferApplicationStatus: 'WAITING_CONFIRM', taskStatus: 'COMPLETED' }, '确认执行时段 查看报告'],
  [{ transferApplicationStatus: 'CANCELED' }, ''],
])('a task with %j offers "%s"', (change, steps) => {
  expect(stepsOf(received(change)).join(' ')).toBe(steps);
});

// The first two rows differ only in the system's setting: 0 lets the user go on to the worksheets,
// 1 asks for a sign-in first. NaN equals no setting and therefore asks for it too, as does a task
// without a sign type even at 0. A running task skips the sign-in whatever its type.
test.each<[Partial<TransferConfirmItem>, number, string]>([
  [{ mustCount: 2 }, 0, 'worksheets'],
  [{ mustCount: 2 }, 1, 'signIn'],
  [{ mustCount: 2 }, Number.NaN, 'signIn'],
  [{ mustCount: 2, hasSigned: true }, 1, 'worksheets'],
  [{ signType: 'SIGN_NEITHER' }, 2, 'patrol'],
  [{ signType: undefined }, 0, 'signIn'],
  [{ taskStatus: 'RUNNING', signType: 'SIGN_IN' }, 2, 'patrol'],
])('with %j, and the system asking for %s, the user goes on to %s', (change, systemSign, way) => {
  expect(wayOn(received(change), systemSign)).toBe(way);
});

test('a deadline is counted down in days, hours and minutes, and not below nothing', () => {
  jest.setSystemTime(new Date('2024-05-01T00:00:00Z'));
  // The first deadline is 93,839 seconds away: one day, 2 hours, 3 minutes and 59 seconds, which
  // are dropped. The second has passed and is held at zero, and the third is no date and gives an
  // empty text.
  const texts = ['2024-05-02T02:03:59Z', '2024-04-01T00:00:00Z', '未定'].map(timeLeft);
  expect(texts).toEqual(['剩余1天2时3分', '剩余0天0时0分', '']);
});

// 30 hours make one day and 6 hours, and leading zeros do not matter. A text with two numbers has
// no single duration, so it comes back unchanged.
test.each([
  ['30H', '1天6小时'],
  ['007', '0天7小时'],
  [48, '2天0小时'],
  [undefined, '0天0小时'],
  ['24或48小时', '24或48小时'],
])('a period grows by %s as "%s"', (duration, text) => {
  expect(extensionText(duration)).toBe(text);
});

test('days that were cleared are today, and picked ones count as a whole', () => {
  const today = new Date();
  expect(toDaySpan([null, null])).toEqual(toDaySpan([today, today]));
  const span = toDaySpan([new Date(2025, 4, 2, 12), new Date(2025, 4, 3, 12)]);
  // From the start of 2 May to the last second of 3 May: two days less one second, 172,799
  // seconds.
  expect(Date.parse(span.endDate) - Date.parse(span.startDate)).toBe((2 * 24 * 3600 - 1) * 1000);
});
