/*
 * Checks which buttons `patrolActions` offers, as tables of tasks, sign-in rules and expected
 * names. The first table varies a single task with the rule; the second fixes both and varies the
 * sub-tasks, so only the joint sign-in can change the outcome.
 */
import { PatrolAction, patrolActions } from './patrolRules';
import type { PatrolSubTask, PatrolTask } from './patrolTask';

/**
 * A numeric enum maps a number back to its name, so the result reads as button names in card
 * order, and no buttons give ''. Rule 2 is `需要签到签离`.
 */
const names = (task: PatrolTask, systemSign = 2) =>
  patrolActions(task, systemSign)
    .map((action) => PatrolAction[action])
    .join(' ');

const waiting = { status: 'WAITING_START' } as const;
const running = { status: 'RUNNING' } as const;
const system = { signType: 'SYSTEM' } as const;

// A task's own `signType` outranks the rule: `SIGN_NEITHER` stays free under 2. `NaN`, the rule
// while unknown, equals no `ESign`, so a `SYSTEM` task gets no buttons.
test.each<[PatrolTask, number, string]>([
  [{ ...running, ...system, hasNeedReview: true }, 0, '去点评'],
  [{ ...running, taskSubType: 'VIDEO' }, 0, '撤回'],
  [{ status: 'EXPIRED', taskSubType: 'FOOD_SAFETY_VIDEO' }, 0, '撤回'],
  [{ ...waiting, ...system }, 0, '签到 巡店'],
  [{ ...waiting, ...system }, 1, '签到并巡店'],
  [{ ...waiting, ...system }, 2, '签到并巡店'],
  [{ ...waiting, ...system }, Number.NaN, ''],
  [{ ...waiting, signType: 'SIGN_NEITHER', hasSigned: true }, 2, '签到 巡店'],
  [{ ...waiting, signType: 'SIGN_IN' }, 0, '签到并巡店'],
  [{ ...running, ...system }, 0, '签到 巡店'],
  [{ ...running, ...system, hasSigned: true, hasLeaved: true }, 0, '签离 巡店'],
  [{ ...running, signType: 'SIGN_NEITHER', hasSigned: true }, 2, '签离 巡店'],
  [{ ...running, ...system }, 2, '巡店'],
  [{ ...running, ...system }, 3, ''],
  [{ ...running, signType: 'SIGN_IN_OUT', hasSigned: true }, 0, '巡店'],
  [{ status: 'AUDITING' }, 0, '撤回 查看报告'],
  [{ status: 'COMPLETED' }, 0, '撤回 查看报告'],
  [{ status: 'AUDIT_EXPIRED', ...system }, 2, ''],
  [{ status: 'EXPIRED_RUNNING', ...system }, 2, ''],
])('%j under rule %d offers "%s"', (task, systemSign, expected) => {
  expect(names(task, systemSign)).toBe(expected);
});

/**
 * Items count as not begun unless a case overrides `taskStatus`.
 */
const sub = (item: Partial<PatrolSubTask>): PatrolSubTask => ({
  id: 1,
  taskStatus: 'WAITING_START',
  ...item,
});

// The two conditions may be met by different items: in the last case the running one needs the
// sign-in and the one in transfer has not begun.
test.each<[string, PatrolSubTask[], string]>([
  ['one task needs it', [sub({ signType: 'SIGN_IN' }), sub({ signType: 'SIGN_NEITHER' })], '签到'],
  ['one is in transfer', [sub({ signType: 'SIGN_IN', applicationStatus: 'CREATED' }), sub({})], '巡店'],
  ['all have begun', [sub({ signType: 'SIGN_IN', taskStatus: 'RUNNING' })], '巡店'],
  [
    'only one in transfer has not begun',
    [sub({ signType: 'SIGN_IN', taskStatus: 'RUNNING' }), sub({ applicationStatus: 'CREATED' })],
    '签到',
  ],
])('a shop’s tasks are signed in together when %s', (_, items, expected) => {
  // Without a joint sign-in this task yields `巡店`, so `签到` can only come from its items.
  expect(names({ ...running, ...system, items })).toBe(expected);
});
