/*
 * Checks which buttons `bottomBarOf` offers for the first worksheet of a task. The worksheets are
 * spread from one open worksheet, `self`, so each differs from it only in what its own line
 * overrides. The table runs with `isIdentifying` true, and the last test covers the expiry
 * worksheet before a scan.
 */
import type { SelfTaskDetail, SelfWorksheet } from '@/task/types';
import { bottomBarOf } from './executionRules';

/**
 * Both dates lie so far from the present that the outcome does not depend on the day the tests
 * run.
 */
const ahead = '2999-01-01T00:00:00Z';
const past = '2000-01-01T00:00:00Z';
const self: SelfWorksheet = {
  worksheetId: 1,
  worksheetType: 'SELF',
  submitted: false,
  taskDeadline: ahead,
  categories: [{ items: [{ taskWorksheetItemId: 1 }] }],
};
const done: SelfWorksheet = { ...self, submitted: true };
const reviewed: SelfWorksheet = { ...done, status: 'REVIEWED' };
const late: SelfWorksheet = { ...done, supportOverdue: true, taskDeadline: past };
const expiry: SelfWorksheet = { ...self, worksheetType: 'VALIDITY', categories: [{ validityDtos: [] }] };

/**
 * Name, task status, worksheets and expected bar. The tested worksheet comes first; a second one
 * only sets the scene: `[self, self]` gives 提交并处理下一份, `[self, done]` just 提交.
 */
type Row = [string, SelfTaskDetail['taskStatus'], SelfWorksheet[], ReturnType<typeof bottomBarOf>];

test.each<Row>([
  ['an open worksheet', 'IN_PROGRESS', [self, self], { main: 'submitSelf', submitText: '提交并处理下一份' }],
  ['the last open one', 'IN_PROGRESS', [self, done], { main: 'submitSelf', submitText: '提交' }],
  ['a submitted one', 'IN_PROGRESS', [done, self], { side: 'withdraw', submitText: '' }],
  ['a reviewed one', 'IN_PROGRESS', [reviewed, self], { submitText: '' }],
  ['one of a finished task', 'COMPLETED', [done], { side: 'withdraw', submitText: '' }],
  ['one of a closed task', 'OVERDUE', [self], { submitText: '' }],
  ['one that is submitted late', 'EXPIRED', [late], { main: 'submitSelf', submitText: '提交' }],
  [
    'the last submitted one of a task that was refused',
    'IN_PROGRESS',
    [done],
    { side: 'withdraw', main: 'submitTask', submitText: '提交' },
  ],
  [
    'the same, which cannot be withdrawn',
    'IN_PROGRESS',
    [{ ...expiry, submitted: true }],
    { main: 'submitTask', submitText: '提交' },
  ],
  [
    'an expiry worksheet',
    'IN_PROGRESS',
    [expiry, self],
    { side: 'identify', main: 'submitValid', submitText: '提交并处理下一份' },
  ],
  ['no worksheet', 'IN_PROGRESS', [], { submitText: '' }],
])('the bar below %s', (_, taskStatus, worksheets, buttons) => {
  // `toEqual` ignores undefined keys, so the `side: undefined` of a refused task that cannot be
  // withdrawn matches a row without `side`.
  expect(bottomBarOf({ id: 1, taskStatus, worksheets }, 0, true)).toEqual(buttons);
});

test('an expiry worksheet is submitted only after a scan', () => {
  expect(bottomBarOf({ taskStatus: 'IN_PROGRESS', worksheets: [expiry] }, 0, false)).toEqual({
    side: 'identify',
    submitText: '',
  });
});
